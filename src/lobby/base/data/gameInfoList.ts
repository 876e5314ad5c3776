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

export interface GameInfo {
  gameid: number;
  name: string;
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

const table = (gameid: number, name: string, roomTag: number, more: More = {}): GameInfo => ({
  gameid,
  name,
  roomTag,
  type: EGT_SHOW_ROOM,
  resPath: String(gameid),
  ruleImgPath: `txt_rule_${gameid}`,
  ...more,
});

/** All of these are played in one bundle. */
const shuangKou = (gameid: number, name: string, more: More): GameInfo =>
  table(gameid, name, EAT_CARDS_TOGETHER_SK, { resPath: String(GameIDList.VQSK), ...more });

const elsewhere = (gameid: number, name: string, more: More = {}): GameInfo => ({
  gameid,
  name,
  roomTag: EAT_NOT,
  type: EGT_NOT_SHOW_ROOM,
  ...more,
});

const games = [
  shuangKou(GameIDList.VQSK, 'Fenka双扣', {
    aniIcon: 'fenka',
    showTicketAct: true,
    rightTopTips: null,
    ruleImgPath: 'txt_rule_4002',
  }),
  shuangKou(GameIDList.DVSK, 'Drova双扣', { aniIcon: 'drova', ruleImgPath: 'txt_rule_4000' }),
  shuangKou(GameIDList.MWSK, 'Mesrin双扣', { ruleImgPath: 'txt_rule_4003' }),
  table(GameIDList.TPMJ, 'Tupalo', EAT_MAH_TOGETHER_GQ),
  table(GameIDList.Tresmo, 'Tresmo', EAT_NOT),
  elsewhere(GameIDList.Zelofish, 'Zelofish'),
  elsewhere(GameIDList.PZBY, 'Kavofish'),
  table(GameIDList.NXWTB, '双扣Wetbo牌', EAT_CARDS_TOGETHER_SK),
  table(GameIDList.GorvaMah, 'GorvaTupal', EAT_MAH_TOGETHER_GQ, { rightTopTips: null }),
  table(GameIDList.DVDDZ, 'Drova斗地主', EAT_MAH_TOGETHER_GDY, {
    enterGameid: GameIDList.DVDDZ_SK,
    smallSpinePath: 'res/animation/gamebtn/Ddzrk_sk',
    smallSpineScale: 1.24,
    rightTopTips: 'img_crq',
  }),
  elsewhere(GameIDList.VRNK_H5, 'Varnak', { isGameH5: true }),
  shuangKou(GameIDList.SKRVD, 'Fenka翻倍牌', {
    topSpinePath: 'res/animation/gamebtn/Fenkashuangkoupai_icon',
    aniIcon: '',
    rightTopTips: 'img_qxwf',
  }),
  table(GameIDList.GanDengYan, '干瞪眼', EAT_MAH_TOGETHER_GDY, { rightTopTips: 'img_qxwf' }),
];

/** The games that the client knows, by id. */
export const GameInfoList: Readonly<Record<number | string, GameInfo | undefined>> = Object.fromEntries(
  games.map(game => [game.gameid, { ...game, ...deployment.games[game.gameid] }]),
);
