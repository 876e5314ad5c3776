export { featureModule as sanFangFuModule } from '#framework/featureModule';
export { sanFangFuManager } from './sanFangFuManager';
export * as sanFangFuModuleEvent from './sanFangFuModuleConfig';
export { zhiFuType } from './zhiFuType';
