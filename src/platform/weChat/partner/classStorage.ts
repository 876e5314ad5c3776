import type { VkrPlatformBase } from './vkrPlatformBase';

type PluginClass = new (arg?: unknown) => VkrPlatformBase;

/** The plug-ins' classes by name. Each adds itself when its module loads. */
export const ClassStorage = new Map<string, PluginClass | undefined>();

export const ProxyClass = {
  getClass(name: string, arg?: unknown): VkrPlatformBase | null {
    const Plugin = ClassStorage.get(name);
    if (Plugin) return new Plugin(arg);
    console.warn(`未找到 className：${name} 对应实现`);
    return null;
  },

  checkValidClass: (name: string): string | null => (ClassStorage.get(name) ? name : null),
};
