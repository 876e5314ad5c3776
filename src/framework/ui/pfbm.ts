import { engineEvents, onGameInited } from '#engine';
import { PrefabManger } from './prefabManger';

/** The one UI manager. Host pages and their scripts know it by this name as well. */
export const pfbm = new PrefabManger();
Object.assign(globalThis, { pfbm });

engineEvents.on('before-scene-loading', (next: string) => pfbm.leaveScene(next));
engineEvents.on('before-scene-launch', () => pfbm.forgetScene());
onGameInited(() => {
  pfbm.isLaunchGame = false;
});
