export { VkrSdkType } from './vkrSdkType';
export { weChatManager } from './weChatManager';
export { weChatModule } from './weChatModule';
