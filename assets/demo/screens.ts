/*
 * Lists loaders for the demo scenes and demo screens. Each module stays unloaded until its
 * function is called, and only the `screens` keys are added to `UINames`.
 */
import type { Named } from '#framework/ui/names';

export const scenes = {
  demo: () => import('../../src/demo/DemoScreen'),
  demo2: () => import('../../src/demo/Demo2Screen'),
};

export const screens = {
  demoKit: () => import('../../src/demo/DemoKitScreen'),
  demoLayers: () => import('../../src/demo/DemoLayersScreen'),
  demoList: () => import('../../src/demo/DemoListScreen'),
  demoMessage: () => import('../../src/demo/DemoMessageScreen'),
  demoMotion: () => import('../../src/demo/DemoMotionScreen'),
  demoReward: () => import('../../src/demo/DemoRewardScreen'),
  demoSetting: () => import('../../src/demo/DemoSettingScreen'),
};

declare module '#framework/ui/names' {
  interface UINames extends Named<typeof screens> {}
}
