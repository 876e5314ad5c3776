import type { NativeMessages } from '#platform/plugins/nativeMessages';
import { pluginCodes as codes } from '#platform/plugins/pluginCodes';

const VERSION = '1.0.1';
/** Milliseconds for one per cent of a download. */
const STEP = 20;

/** The plug-in framework of the Android app. Every plug-in can be had. */
export class PluginHost implements NativeMessages {
  readonly messages: { name: string; text: string }[] = [];
  readonly installed = new Set<string>();
  receive?: NativeMessages['receive'];

  constructor() {
    Object.assign(globalThis, { nativeMessages: this });
  }

  emit(code: string, message = ''): void {
    this.receive?.(code, message);
  }

  send(name: string, text: string): void {
    this.messages.push({ name, text });
    const { pluginId } = JSON.parse(text || '{}');
    setTimeout(() => this.run(name.replace('RePluginSdk_', ''), pluginId));
  }

  private run(operation: string, pluginId: string): void {
    switch (operation) {
      case 'getPluginsInfo':
        return this.emit(codes.RePluginSdk_getPluginsInfo_success);
      case 'queryPluginStatus':
        return this.emit(
          codes.RePluginSdk_queryPluginStatus_available,
          JSON.stringify({ plugin_current_version: VERSION, plugin_last_version: VERSION, update_type: 0 }),
        );
      case 'isInstallPlugin':
        return this.emit(
          this.installed.has(pluginId)
            ? codes.RePluginSdk_isInstallPlugin_installed
            : codes.RePluginSdk_isInstallPlugin_notInstall,
        );
      case 'installPlugin':
      case 'openPlugin':
        return this.install(pluginId);
      case 'unInstallPlugin':
        this.installed.delete(pluginId);
        return this.emit(codes.RePluginSdk_unInstallPlugin_success);
      case 'startApk':
        return this.emit(codes.RePluginSdk_startApk_success);
      case 'allowStartPlugin':
        return this.emit(codes.RePluginSdk_plugin_open_success);
      case 'preloadPlugin':
        return this.emit(codes.RePluginSdk_preloadPlugin_success);
      case 'clearDownloadCache':
        return this.emit(codes.RePluginSdk_plugin_clear_success);
    }
  }

  private install(pluginId: string, percent = 1): void {
    if (percent > 100 || this.installed.has(pluginId)) {
      this.installed.add(pluginId);
      this.emit(codes.RePluginSdk_installPlugin_success);
      return;
    }
    this.emit(codes.RePluginSdk_installPlugin_downloading, String(percent));
    setTimeout(() => this.install(pluginId, percent + 1), STEP);
  }
}
