import { deployment } from '#framework/config/deployment';
import * as read from '#framework/format/read';
import { formatLuaAwardData } from '#framework/util/awardText';
import { filterChannel } from '#lobby/base/tools/channelFilter';

/** Tells the lobby's ads from the shop's, which have the same address. */
export const LOBBY_ADS = 'VivudoVirIraru';
export const AD_PICTURES = 'picad/202209/';

/** The lobby's popup, the activity centre and the notices of the games, and where the service has each. */
export const AdPosition = {
  popInfo: 'Lobby.TopNotice',
  actInfo: 'Lobby.Activity',
  subGameInfo: 'Sub.Notice',
} as const;
export type AdList = keyof typeof AdPosition;

const readAction = read.partial({
  /** The screen to open and its page, or else the game. */
  classfunc: read.text,
  funcargs: read.text,
  gameid: read.number,
  /** How often a day it opens by itself. */
  showtimes: read.number,
  /** 1: for a limited time. */
  islimit: read.number,
  /** The game whose guide is shown in place of the picture. */
  guide: read.number,
  /** Names of pictures, with "#" between them. */
  urlImage: read.text,
});

/** An ad or notice that the operations service publishes. */
export interface ServerAd {
  id: number;
  name?: string;
  /** Another one makes it new again. */
  version?: string;
  /** Above 0 it may be marked as new. */
  cmdtype?: number;
  /** Address of its picture. */
  imgurl?: string;
  /** The game with whose rooms it is shown. */
  subgameid?: number;
  /** What a tap on it does. */
  cmddata: read.Read<typeof readAction>;
}

const readAd = read.record({
  id: read.number,
  name: read.text,
  version: read.text,
  cmdtype: read.number,
  cmddata: read.text,
  exdata: read.later,
  subgameid: read.number,
});

export const readAdGroups = read.list(read.record({ position: read.text, ads: read.list(readAd) }));
export type AdGroups = read.Read<typeof readAdGroups>;

/** The ads of a list that are meant for this version and channel, each with one of its pictures. */
export function adsIn(groups: AdGroups, list: AdList, random: () => number): ServerAd[] {
  const { ads = [] } = groups.filter(({ position }) => position === AdPosition[list]).at(-1) ?? {};
  return ads.flatMap(({ exdata, cmddata: text, ...ad }) => {
    const action = formatLuaAwardData(text);
    // Of a malformed text nothing is read.
    if (!filterChannel(exdata) || !text.includes('gameid') || !Object.keys(action).length) return [];
    const cmddata = readAction(action);
    const pictures = cmddata.urlImage?.split('#') ?? [];
    const picture = pictures[Math.floor(random() * pictures.length)];
    return { ...ad, cmddata, imgurl: picture && `${deployment.pictures}/${AD_PICTURES}${picture}.jpg` };
  });
}
