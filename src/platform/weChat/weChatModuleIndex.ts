export { featureModule as weChatModule } from '#framework/featureModule';
export { VkrSdkType } from './vkrSdkType';
export { weChatManager } from './weChatManager';
