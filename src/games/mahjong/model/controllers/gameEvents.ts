import type { GLProtocol2 as GL } from '../messages/GLProtocol2';
import type { QVLProtocol2 as ML } from '../messages/QVLProtocol2';
import type { MahComb } from '../tiles/MahComb';
import type { Tile } from '../tiles/tiles';

// The table has changed by the time that an event is raised. `local` is a local seat, `seat` the server's.

export type MoveEvents = {
  startGame: [ML.msgStartGame];
  endGame: [];
  relinkEnter: [ML.msgRelinkEnter];
  gameStep: [step: number];
  trust: [local: number, isOn: boolean];
  setPower: [local: number, bits: number];
  clock: [local: number, seconds: number];
  panData: [];
  wallMah: [];
  throwChip: [];
  takeFirst: [];
  playerMah: [ML.msgPlayerMah];
  playerBack: [ML.msgPlayerBack];
  joker: [ML.msgJoker];
  takeMah: [ML.msgTake];
  playMah: [ML.msgPlay];
  /** A claim that is not for the last discard is heard, but not shown. The third from one seat binds the two. */
  action: [seat: number, meld: MahComb, isShown: boolean, isThird: boolean];
  hu: [local: number];
  outMah: [ML.msgOutMah];
  playLmts: [seat: number, tiles: Tile[]];
  specfPower: [ML.msgSpecfPower];
  specfEnd: [ML.msgSpecfEnd];
};

export type ResultEvents = {
  result: [GL.msgResult];
  extraBonus: [];
  roomRuleEx: [GL.msgRoomRuleExx];
  gameTimeInfo: [GL.msgGameTimeInfo, countsHand: boolean];
};

export type PropEvents = {
  emoji: [seat: number, type: number];
  qiaopihua: [seat: number, type: number];
  avaterUrl: [seat: number, url: string];
  playerScoreType: [];
  headProps: [local: number];
  playerDressPropsTips: [local: number];
  playerDressPropsRole: [local: number];
  playerUserProps: [GL.msgPlayerUseProps];
  playerUsePropNew: [GL.msgPlayerUsePropNew];
  respUsePropNew: [GL.msgRespUsePropNew];
  respUseProp: [GL.msgRespUseProp];
  playerUseProp: [GL.msgPlayerUseProp];
  setPayProp: [GL.msgPayProp];
  usePayProp: [];
};

export type LeavingEvents = {
  respDismiss: [GL.msgRespDismiss];
  queryDismiss: [GL.msgQueryDismiss];
  dismissResult: [GL.msgDismissResult];
  kickReason: [GL.msgKickReason];
};

export type GameEvents = MoveEvents & ResultEvents & PropEvents & LeavingEvents;

/** How a controller's handlers take messages in and raise its events. */
export type On = <Message extends object>(
  type: { cmdid: number; new (): Message },
  handle: (message: Message) => void,
) => void;
export type Raise<Events extends Record<string, unknown[]>> = <Name extends keyof Events & string>(
  name: Name,
  ...args: Events[Name]
) => void;
