export { featureModule as realNameModule } from '#framework/featureModule';
export { RealNameManager } from './realNameManager';
