export { featureModule as imModule } from '#framework/featureModule';
export { ImManager } from './imManager';
