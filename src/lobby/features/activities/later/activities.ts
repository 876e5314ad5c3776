import { ControllerChannel } from '#framework/events/controllerChannel';

/** An ad or notice that the operations service publishes. */
export interface ServerAd {
  id: number;
  /** Address of its picture. */
  imgurl?: string;
  /** The game with whose rooms it is shown. */
  subgameid?: number;
  /** What a tap on it does, and how often a day it is shown. */
  cmddata: {
    /** The screen to open, or the game. */
    classfunc?: string;
    funcargs?: string;
    gameid?: number;
    showtimes?: number;
    /** The game whose guide is shown in place of the picture. */
    guide?: number;
  };
}

/** The lobby's popup, the activity centre and the notices of the games. */
export type AdList = 'popInfo' | 'actInfo' | 'subGameInfo';

/** Announcements and activities: none yet. */
class ActivityController extends ControllerChannel<{
  /** How many activities wait for a look. */
  activityRedPoint: [count?: number];
}> {
  readonly className = 'ActivityController';

  getAnnounceList(): void {}

  /** From 0 on, in the service's order. */
  getActivityHttpInfo(_list: AdList): Readonly<Record<number, ServerAd>> {
    return {};
  }
}

export const activityController = new ActivityController();
