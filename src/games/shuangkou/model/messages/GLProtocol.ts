export { GL_XYID } from './logicIds';

/** The card game itself. Seats in its bodies are the server's. */
export * as GLProtocol from './logicMessages';
