// All that a family of messages is declared with.

export { gameMessage } from './BaseGameProtocol';
export { normalMessages } from './BaseNormalProtocol';
export { protobufMessages } from './BaseProtocol';
export { enumeration } from './enumeration';
export * from './fields';
export { nested, structure } from './HandWritten';
export { Layout, record, rows, tail, when } from './layout';
