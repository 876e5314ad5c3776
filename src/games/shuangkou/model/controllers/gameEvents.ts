import type { GameChannel } from '#games/common/model/link/GameChannel';
import type { GLProtocol as GL } from '../messages/GLProtocol';

/** What `gameController` announces once the model has it. `seat` is a local seat; messages keep their server seats. */
export type GameEvents = {
  gameConfig: [config: GL.msgGameConfig];
  palyerGameConfig: [];
  baseScore: [base: number];
  gameZhang: [];
  enableRememberCard: [];
  dressProps: [seat: number];
  headProps: [message: GL.msgHeadProps];
  setPayProp: [message: GL.msgPayProp];

  gameStart: [started: boolean];
  gameStep: [step: number];
  respMixCards: [reply: GL.msgRespMixCards];
  respReportMixCost: [reply: GL.msgRespReportMixCost];
  mixCardsInfo: [message: GL.msgMixCardsInfo];
  playerCardsEx: [];
  /** The own cards lie before the player. */
  dealt: [];
  handCard: [seat: number];
  openCard: [];
  openCardSeat: [message: GL.msgOpenCardSeat];
  swapSeat: [swapped: boolean, animated: boolean];
  doubleBombCards: [isReconnect: boolean];
  specfAllCard: [];

  power: [];
  clock: [seat: number, message: GL.msgClock];
  outCards: [seat: number];
  allOutRecord: [];
  winOrder: [seat: number, order: number];
  showChaoDi: [possible: boolean];
  trust: [seat: number, on: boolean];
  gameMut: [];
  gameGone: [message: GL.msgGameGong];
  bombBonus: [message: GL.msgBombBonus];

  qiaoPiHua: [seat: number, index: number];
  chatMsg: [message: GL.msgChatMsg];
  respUseProp: [reply: GL.msgRespUseProp];
  logicPlayerUseProp: [message: GL.msgPlayerUseProp];
  playerUserProps: [message: GL.msgPlayerUseProps];

  winlost: [message: GL.msgWinLost];
  usePayProp: [];
  trustPunishment: [message: GL.msgTrustPunishment];
  kickReason: [message: GL.msgKickReason];
  gameMatchInfo: [message: GL.msgGameMatchInfo];

  boxRoomHost: [];
  roundInfo: [];
  showBoxRecordResult: [];
  queryDismiss: [message: GL.msgQueryDismiss];
  respDismiss: [reply: GL.msgRespDismiss];
  dismissResult: [message: GL.msgDismissResult];
};

export type GameLink = GameChannel<GameEvents>;
