export { RealNameManager } from './realNameManager';
export { realNameModule } from './realNameModule';
