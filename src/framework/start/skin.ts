import { engineEvents, getBundle, onGameInited, type Scene, scenesOf } from '#engine';
import { UniquePackageName } from '../config/edition';
import { GameConfig } from '../config/gameConfig';
import { SceneName } from '../config/sceneName';
import { buildGlobals } from './buildParams';

/** The first scene of a build that names none. */
const DEFAULT_START_SCENE = 'db://assets/skin/dvsk/loading/scene/loading.scene';

export const startScene = (): string => buildGlobals.div_build_startSceneUuid || DEFAULT_START_SCENE;

/** The edition whose art the app shows follows from the folder of its login scene; any other scene changes nothing. */
function detectSkin(sceneId: string): void {
  const code = /\/skin\/(.*?)\/loading\//.exec(addressInMain(sceneId))?.[1].toUpperCase();
  const edition = Object.keys(UniquePackageName).find(id => UniquePackageName[Number(id)] === code);
  if (edition) GameConfig.skinId = Number(edition);
}

function addressInMain(id: string): string {
  const main = getBundle('main');
  const found = main && scenesOf(main).find(s => s.address === id || `${main.name}/${s.path}` === id);
  return found?.address ?? '';
}

/** Looks at the start scene as soon as the engine is ready, and again at every login scene. */
export function followSkin(): void {
  onGameInited(() => detectSkin(startScene()));
  engineEvents.on('before-scene-launch', (scene: Scene) => {
    if (scene.name === SceneName.loading) detectSkin(scene.assetId);
  });
}
