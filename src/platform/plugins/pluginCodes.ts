/** What the plug-in framework answers. */
export const pluginCodes = {
  RePluginSdk_getPluginsInfo_success: '51000',
  RePluginSdk_getPluginsInfo_failure: '51001',
  /** The message is a JSON text with `plugin_current_version`, `plugin_last_version` and `update_type`. */
  RePluginSdk_queryPluginStatus_available: '52000',
  /** Under maintenance. */
  RePluginSdk_queryPluginStatus_unAvailable: '52001',
  RePluginSdk_queryPluginStatus_failure: '52002',
  RePluginSdk_installPlugin_success: '53000',
  RePluginSdk_installPlugin_failure: '53001',
  /** The message is the percentage. */
  RePluginSdk_installPlugin_downloading: '53002',
  /** The message is the number of a reason, "|" and a detail. */
  RePluginSdk_installPlugin_downloadFailure: '53003',
  RePluginSdk_isInstallPlugin_installed: '54000',
  RePluginSdk_isInstallPlugin_notInstall: '54001',
  RePluginSdk_startApk_success: '55000',
  RePluginSdk_startApk_failure: '55001',
  RePluginSdk_unInstallPlugin_success: '56000',
  RePluginSdk_unInstallPlugin_failure: '56001',
  RePluginSdk_preloadPlugin_success: '57000',
  RePluginSdk_preloadPlugin_failure: '57001',
  /** The player has left the plug-in's game. */
  RePluginSdk_plugin_exit: '58001',
  RePluginSdk_plugin_clear_success: '59000',
  RePluginSdk_plugin_clear_fail: '59001',
  RePluginSdk_plugin_open_success: '510000',
  RePluginSdk_plugin_open_fail: '510001',
} as const;
