export { ImManager } from './imManager';
