import * as read from '#framework/format/read';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';

export const GUIDE_SCRIPT = 7827;

/** A task in stages: the next one begins when one is done. */
const readTask = read.record({
  /** How far the player is in the present stage, and how far it goes. */
  cnt: read.number,
  max: read.number,
  /** Gold for the stage. */
  award: read.number,
  /** Stages that he has finished, and those that were paid. */
  lvl: read.number,
  awardlvl: read.number,
});
export type TaskState = read.Read<typeof readTask>;

/** `alive` is 1 while the tasks are offered: games played, games won, and wins with a high combination. */
export const readGuide = read.record({ alive: read.number, play: readTask, win: readTask, ctcnt: readTask });
export type GuideInfo = read.Read<typeof readGuide>;

/** The answer comes as "respSkGuideGame42205_getInfo". */
export const askForGuide = (): void => lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, GUIDE_SCRIPT);
