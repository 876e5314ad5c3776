export { RealNameManager } from './realNameManager';
