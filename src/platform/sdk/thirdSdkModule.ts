export { featureModule as thirdSdkModule } from '#framework/featureModule';
export { channelOpera } from './channelOpera';
export { SDK_FLAG } from './sdkFlag';
export { thirdSdkManager } from './thirdSdkManager';
