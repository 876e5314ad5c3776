import { engineEvents, onGameInited } from '#engine';
import { PrefabManger } from './prefabManger';

/** The one UI manager. Host pages and their scripts know it by this name as well. */
export const pfbm = new PrefabManger();
Object.assign(globalThis, { pfbm });

/** `pfbm` for a game's scene, where a plain name means that game's view alone. */
export const pfbmIn = <Scene extends string>() => pfbm as unknown as PrefabManger<never, Scene>;

engineEvents.on('before-scene-loading', (next: string) => pfbm.leaveScene(next));
engineEvents.on('before-scene-launch', () => pfbm.forgetScene());
onGameInited(() => {
  pfbm.isLaunchGame = false;
});
