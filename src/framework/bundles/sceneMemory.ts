import { getScene } from '#engine';
import { SceneName } from '../config/sceneName';

/** What the run remembers of its scenes. */
export const sceneMemory = {
  /** The scene that ran when the latest switch began. */
  preSceneName: undefined as string | undefined,
  /** By the name or address under which a scene was launched. */
  alreadyEnterSceneName: {} as Record<string, boolean>,
  /** By game id. */
  alreadyEnterRommListName: {} as Record<string, boolean>,
};

export const getSceneName = (): string => getScene()?.name ?? '';

export const getPreSceneName = (): string => sceneMemory.preSceneName ?? '';

/** True at a table, and also while a switch from the lobby is under way. */
export function isGameScene(): boolean {
  const scene = getSceneName();
  const before = getPreSceneName();
  console.log(`isGameScene scene = ${scene} preScene = ${before}`);
  if (scene === SceneName.loading) return false;
  return scene !== SceneName.hall || before === SceneName.hall;
}

export const isAlreadyEnterGame = (scene: string): boolean => !!sceneMemory.alreadyEnterSceneName[scene];

export function gotoEnterRoomList(id: string | number, flag: unknown = true): void {
  sceneMemory.alreadyEnterRommListName[id] = !!flag;
}

export const isAlreadyEnterRoomList = (id: string | number): boolean =>
  !!sceneMemory.alreadyEnterRommListName[id];
