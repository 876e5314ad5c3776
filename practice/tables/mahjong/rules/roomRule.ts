import { ENUM_JOKER_TYPE } from '#games/mahjong/model/tiles/Constants';

/** The rules of a table, as the client is told them. */
export interface RoomRule {
  /** One of `ENUM_JOKER_TYPE`. */
  nJokerType: number;
  /** The `laoZhuang` with which a new dealer begins. */
  nBankFrom: number;
  /** 1: no discard wins. */
  nHuType: number;
  /** 1: three melds from one seat bind the two. */
  nChiSanTan: number;
  /** 1: only chows count towards these. */
  nPungBuSuanTan: number;
  /** 1: who holds a wild tile wins only as bao tou. */
  nCaiKaoXiang: number;
  /** 1: auto-play is allowed. */
  nTrust: number;
  nBoxMode: number;
  /** 0: a game has `nRound` hands. 1: it lasts until somebody has lost his `nInitScore`. */
  nBoxPlayMode: number;
  nRound: number;
  nInitScore: number;
  nTableID: number;
  nPassword: number;
}

export const goldRule = (group: number): RoomRule => ({
  nJokerType: group - 1,
  nBankFrom: 1,
  nHuType: 1,
  nChiSanTan: 1,
  nPungBuSuanTan: 0,
  nCaiKaoXiang: 0,
  nTrust: 1,
  nBoxMode: 0,
  nBoxPlayMode: 0,
  nRound: 0,
  nInitScore: 0,
  nTableID: 0,
  nPassword: 0,
});

/** What the page that creates a table can ask for, its default first. */
const CHOICES = {
  IsOpenCS: [ENUM_JOKER_TYPE.TYPE_JOKER_BAI, ENUM_JOKER_TYPE.TYPE_JOKER_SEL],
  LaoZhuangNum: [1, 2, 3],
  BoolSanLaoZhuangQuanZiMo: [1, 0],
  ChiSanTan: [1, 0],
  PungBuSuanTan: [0, 1],
  CaiKaoXiang: [0, 1],
  Trust: [0, 1],
  GameCount: [4, 8, 16],
  BoxPlayType: [0, 1],
  // A game of so many hands has no score to begin with.
  BoxInitScore: [0, 40, 50, 60],
};

/** From the text that its owner has sent, such as "GameCount=8;Trust=1;". */
export function privateRule(table: { rule: string; number: number; password: string }): RoomRule {
  const pieces = table.rule.split(';');
  const chosen = (name: keyof typeof CHOICES): number =>
    CHOICES[name].find(value => pieces.includes(`${name}=${value}`)) ?? CHOICES[name][0];
  const nInitScore = chosen('BoxPlayType') ? chosen('BoxInitScore') : 0;
  return {
    nJokerType: chosen('IsOpenCS'),
    nBankFrom: chosen('LaoZhuangNum'),
    nHuType: chosen('BoolSanLaoZhuangQuanZiMo'),
    nChiSanTan: chosen('ChiSanTan'),
    nPungBuSuanTan: chosen('PungBuSuanTan'),
    nCaiKaoXiang: chosen('CaiKaoXiang'),
    nTrust: chosen('Trust'),
    nBoxMode: 1,
    nBoxPlayMode: nInitScore ? 1 : 0,
    nRound: nInitScore ? 0 : chosen('GameCount'),
    nInitScore,
    nTableID: table.number,
    nPassword: Number(table.password) | 0,
  };
}

/** Whether the game at a private table has run its length. */
export const isGameOver = (rule: RoomRule, handsPlayed: number, scores: readonly number[]): boolean =>
  rule.nBoxPlayMode ? scores.some(score => score <= 0) : handsPlayed >= rule.nRound;
