/** Prefabs of a scene that are released together. */
export interface ReleaseEntry {
  /** Under "res/ui/" of the scene's bundle. */
  path: string;
  /** "dir": a folder of prefabs; otherwise `path` is one prefab. */
  type?: 'prefab' | 'dir';
  /** Folder under "res/texture/" whose cached frames go when none of the prefabs is loaded any more. */
  asyncTex?: string;
  /** Folder under "res/texture/" whose unreferenced textures go as well. */
  unusedTex?: string;
}

/** A folder of assets of one kind. */
interface AssetFolder {
  bundleName: string;
  path: string;
  type: 'frame';
}

const lobbyBackgrounds: AssetFolder = {
  bundleName: 'hall',
  path: 'res/texture/publicDyna/LobbyBg/',
  type: 'frame',
};

const dir = (path: string, textures: Pick<ReleaseEntry, 'asyncTex' | 'unusedTex'> = {}): ReleaseEntry => ({
  path,
  type: 'dir',
  ...textures,
});

interface Resources {
  /** By scene: prefabs released when the scene is left. */
  sceneReleaseUI: Record<string, ReleaseEntry[]>;
  /** By scene: other assets released when the scene has been left. */
  sceneExitRelease: Record<string, AssetFolder[]>;
  /** By module: prefabs released by the UI manager. */
  prefabRelease: Record<string, ReleaseEntry[]>;
  /** By UI name: folders loaded before the prefab. */
  prefabPreRes: Record<string, AssetFolder[]>;
}

export const ResourcesConfig: Resources = {
  sceneReleaseUI: {
    hall: [
      { path: 'firstChargeLayer' },
      dir('monthCard'),
      dir('daJiangSai', { unusedTex: 'daJiangSai' }),
      dir('vipUpToLvGiftPack'),
      dir('store'),
      dir('rivEvivEdav', { asyncTex: 'rivEvivEdav', unusedTex: 'rivEvivEdav' }),
      { path: 'Task' },
      { path: 'activityLayer' },
      { path: 'Bag' },
      { path: 'fuLiLayer' },
      dir('feedback'),
      dir('boxRoom'),
      dir('setting'),
      { path: 'Mail' },
      dir('daySaleCharge'),
      { path: 'shakeLayer' },
      { path: 'updateNotice' },
      dir('vipInfo'),
      dir('userCenter'),
    ],
  },
  sceneExitRelease: { hall: [lobbyBackgrounds] },
  prefabRelease: {},
  prefabPreRes: { StoreSceneBgLayer: [lobbyBackgrounds] },
};
