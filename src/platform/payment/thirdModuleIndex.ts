export { sanFangFuManager } from './sanFangFuManager';
export { sanFangFuModule } from './sanFangFuModule';
export * as sanFangFuModuleEvent from './sanFangFuModuleConfig';
export { zhiFuType } from './zhiFuType';
