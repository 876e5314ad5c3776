import { deployment } from '#framework/config/deployment';
import { GameIDList } from './gameIDList';

export const ENUM_GAMETYPE = {
  NONE: 0,
  EGT_SHOW_ROOM: 1,
  /** An app of its own or a web page: it has no list of rooms. */
  EGT_NOT_SHOW_ROOM: 2,
} as const;

/** Games of one group can be switched between above their rooms. */
const ENUM_ATTRIBUTETYPE = {
  EAT_NOT: 0,
  EAT_CARDS_TOGETHER_SK: 1,
  EAT_MAH_TOGETHER_GQ: 2,
  EAT_MAH_TOGETHER_GDY: 3,
} as const;

/** A rule about the stores and editions that may offer a game; `visibility.ts` says what each means. */
export type Offer =
  'shuangKou' | 'cards' | 'wetbo' | 'tupalo' | 'gorva' | 'tresmo' | 'fishing' | 'web' | 'nowhere';

export interface GameInfo {
  gameid: number;
  name: string;
  offered: Offer;
  /** One of `ENUM_GAMETYPE`. */
  type: number;
  /** One of `ENUM_ATTRIBUTETYPE`. */
  roomTag: number;
  /** The bundle and scene of the game; several games can share one. */
  resPath?: string;
  /** The id under which its rooms are joined, when that is another one. */
  enterGameid?: number;

  /** Animation of the big button. */
  aniIcon?: string;
  /** The mark of the ticket activity can stand on the button. */
  showTicketAct?: boolean;
  /** Picture in the button's corner, in "res/texture/gameIcon/". */
  rightTopTips?: string | null;
  /** Animations of the small button and of the one above the grid. */
  smallSpinePath?: string;
  smallSpineScale?: number;
  topSpinePath?: string;
  /** Picture of the rules, in "res/texture/rule/". */
  ruleImgPath?: string;
  /** It has a tab among the rules of the lobby's games. */
  hasRules?: boolean;
  /** The number of its picture among the records of games for gold, in which the others don't stand. */
  recordPicture?: number;
  /** It helps out its new players, who read this name. */
  subsidisedAs?: string;

  isGameH5?: boolean;
  /** Login page of a web game. */
  url?: string;

  /** The numbers under which the game was approved. A channel type can have its own: `versionNumber_60006`. */
  versionNumber?: string | null;
  [channelVersionNumber: `versionNumber_${number}`]: string | undefined;
}

const { EGT_SHOW_ROOM, EGT_NOT_SHOW_ROOM } = ENUM_GAMETYPE;
const { EAT_NOT, EAT_CARDS_TOGETHER_SK, EAT_MAH_TOGETHER_GQ, EAT_MAH_TOGETHER_GDY } = ENUM_ATTRIBUTETYPE;

type More = Partial<GameInfo>;

const table = (gameid: number, name: string, roomTag: number, offered: Offer, more: More = {}): GameInfo => ({
  gameid,
  name,
  roomTag,
  offered,
  type: EGT_SHOW_ROOM,
  resPath: String(gameid),
  ruleImgPath: `txt_rule_${gameid}`,
  hasRules: true,
  ...more,
});

/** All of these are played in one bundle. */
const shuangKou = (gameid: number, name: string, more: More & { recordPicture: number }): GameInfo =>
  table(gameid, name, EAT_CARDS_TOGETHER_SK, 'shuangKou', { resPath: String(GameIDList.VQSK), ...more });

const elsewhere = (gameid: number, name: string, offered: Offer, more: More = {}): GameInfo => ({
  gameid,
  name,
  offered,
  roomTag: EAT_NOT,
  type: EGT_NOT_SHOW_ROOM,
  ...more,
});

/** What holds for each game. The lobby's lists are made of this, and have its order. */
const games = [
  shuangKou(GameIDList.VQSK, 'Fenka双扣', {
    aniIcon: 'fenka',
    showTicketAct: true,
    rightTopTips: null,
    ruleImgPath: 'txt_rule_4002',
    recordPicture: 13,
    subsidisedAs: 'Fenka双扣',
  }),
  shuangKou(GameIDList.DVSK, 'Drova双扣', {
    aniIcon: 'drova',
    ruleImgPath: 'txt_rule_4000',
    recordPicture: 14,
    subsidisedAs: 'Drova双扣',
  }),
  shuangKou(GameIDList.MWSK, 'Mesrin双扣', { ruleImgPath: 'txt_rule_4003', recordPicture: 15 }),
  shuangKou(GameIDList.SKRVD, 'Fenka翻倍牌', {
    topSpinePath: 'res/animation/gamebtn/Fenkashuangkoupai_icon',
    aniIcon: '',
    rightTopTips: 'img_qxwf',
    recordPicture: 27,
    subsidisedAs: '翻倍牌',
  }),
  table(GameIDList.TPMJ, 'Tupalo', EAT_MAH_TOGETHER_GQ, 'tupalo', {
    recordPicture: 16,
    subsidisedAs: 'Tupalo',
  }),
  table(GameIDList.Tresmo, 'Tresmo', EAT_NOT, 'tresmo', { recordPicture: 17 }),
  table(GameIDList.NXWTB, '双扣Wetbo牌', EAT_CARDS_TOGETHER_SK, 'wetbo'),
  table(GameIDList.GorvaMah, 'GorvaTupal', EAT_MAH_TOGETHER_GQ, 'gorva', { rightTopTips: null }),
  table(GameIDList.DVDDZ, 'Drova斗地主', EAT_MAH_TOGETHER_GDY, 'cards', {
    enterGameid: GameIDList.DVDDZ_SK,
    smallSpinePath: 'res/animation/gamebtn/Ddzrk_sk',
    smallSpineScale: 1.24,
    rightTopTips: 'img_crq',
  }),
  // Its rules have a screen of their own.
  table(GameIDList.GanDengYan, '干瞪眼', EAT_MAH_TOGETHER_GDY, 'cards', {
    rightTopTips: 'img_qxwf',
    hasRules: false,
  }),
  elsewhere(GameIDList.Zelofish, 'Zelofish', 'fishing'),
  elsewhere(GameIDList.PZBY, 'Kavofish', 'nowhere'),
  elsewhere(GameIDList.VRNK_H5, 'Varnak', 'web', { isGameH5: true }),
];

/** The games for which something holds. Of these, some can come `first`. */
export function gamesWith(holds: (game: GameInfo) => unknown, first: readonly number[] = []): number[] {
  const ids = games.filter(holds).map(({ gameid }) => gameid);
  return [...new Set([...first.filter(id => ids.includes(id)), ...ids])];
}

/** The variants of 双扣 that share their bundle. */
export const cardGames = gamesWith(game => game.resPath === String(GameIDList.VQSK));

/** The games that the client knows, by id. */
export const GameInfoList: Readonly<Record<number | string, GameInfo | undefined>> = Object.fromEntries(
  games.map(game => [game.gameid, { ...game, ...deployment.games[game.gameid] }]),
);
