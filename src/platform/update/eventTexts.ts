import { UpdateCode } from '#engine/update/assetManager';

/** What the player reads about each event of the asset manager. */
export const eventTexts: Record<UpdateCode, string> = {
  [UpdateCode.noLocalManifest]: '本地没有配置文件',
  [UpdateCode.manifestNotLoaded]: '下载配置文件错误',
  [UpdateCode.manifestNotRead]: '解析文件错误',
  [UpdateCode.newVersion]: '发现新的更新',
  [UpdateCode.upToDate]: '已经是最新的',
  [UpdateCode.progress]: '正在更新...',
  [UpdateCode.assetUpdated]: '正在更新...',
  [UpdateCode.assetFailed]: '更新错误，请检查您的网络状况',
  [UpdateCode.finished]: '更新完成',
  [UpdateCode.failed]: '更新失败',
  [UpdateCode.notUnpacked]: '解压失败',
};
