export { ImManager } from './imManager';
export { imModule } from './imModule';
