export { aiHeadController } from './aiHead/aiHeadController';
export * from './entries';
export { mailController } from './mail/mailController';
