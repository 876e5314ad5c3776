import { GlobalData } from '#framework/config/globalData';
import { GameChannel } from '#games/common/model/link/GameChannel';
import { GAME_ID_STR } from '../config/gameConfig';
import { isSeat } from '../config/seats';
import { CLIENT_FORWARD_SID, GLProtocol2 as GL } from '../messages/GLProtocol2';
import { combRecord } from '../messages/melds';
import { QVLProtocol2 as ML } from '../messages/QVLProtocol2';
import { SpecfData } from '../table/SpecfData';
import { TableData2 } from '../table/TableData2';
import { table } from '../table/table';
import { ENUM_GAME_STEP } from '../tiles/Constants';
import type { MahComb } from '../tiles/MahComb';
import type { Tile } from '../tiles/tiles';
import type { GameEvents, On, Raise } from './gameEvents';
import { hearLeaving, hearProps, hearResults } from './hearGameLevel';
import { hearCourse, hearDeal, hearTurns } from './hearMoves';

const ownSeat = () => ({ nSeat: TableData2.getSelfSeat() });
const isPicking = () => table.gameStep === ENUM_GAME_STEP.GAME_STEP_SPECF_MAH;
const isPlaying = () => table.gameStep === ENUM_GAME_STEP.GAME_STEP_PLAY_MAH;
const picks = () => ({ nCount: SpecfData.getSelectedLen(), nMahs: SpecfData.specfSelectedMahs() });

/** Keeps the table in step with the server's game messages, and sends the player's own choices. */
class GameController extends GameChannel<GameEvents> {
  readonly className = `GameController_${GAME_ID_STR}`;

  isBoxMode(): boolean {
    return TableData2.isFupanMode() ? !!GlobalData.fpInfo?.maxRound : TableData2.getIsBoxMode();
  }

  sendPlayMah(nMah: Tile): void {
    this.send(new ML.msgPlay({ ...ownSeat(), nMah }));
  }

  sendAction(meld: MahComb): void {
    this.send(new ML.msgAction({ ...ownSeat(), tCombs: combRecord(meld) }));
  }

  sendCancel(): void {
    this.send(new ML.msgCancel(ownSeat()));
  }

  sendHu(): void {
    this.send(new ML.msgHu(ownSeat()));
  }

  /** The animation of the present step is over. */
  sendWaitEnd(): void {
    this.send(new ML.msgEndWait({ ...ownSeat(), nStepID: table.gameStep }));
  }

  sendTrustee(nFlag: 0 | 1): void {
    this.send(new ML.msgTrust({ ...ownSeat(), nFlag }));
  }

  sendDialectType(nType: number): void {
    TableData2.setDialectType(TableData2.getSelfSeat(), nType);
    this.send(new GL.msgDialectType({ ...ownSeat(), nType }));
  }

  sendSeeSet(m_see: 0 | 1): void {
    this.send(new GL.msgSeeSet({ m_see }));
  }

  sendAvaterUrl(seat: number, url: string): void {
    this.send(new GL.msgAvaterUrl({ seat, url }));
  }

  sendEmoji(emojiType: number): void {
    this.forward(CLIENT_FORWARD_SID.CFSID_EMOJI, { emojiType });
  }

  sendText(qiaopihuaType: number): void {
    this.forward(CLIENT_FORWARD_SID.CFSIN_QIAOPIHUA, { qiaopihuaType });
  }

  sendUseProp(nToSeat: number, nPropID: number): void {
    this.send(new GL.msgUseProp({ nPropID, nToSeat }));
  }

  sendReqUsePropNew(nPropID: number, nTargetSeat: number): void {
    this.send(new GL.msgReqUsePropNew({ nPropID, nTargetSeat }));
  }

  sendReqDismiss(): void {
    this.send(new GL.msgReqDismiss());
  }

  sendVoteOnDismiss(flag: number): void {
    this.send(new GL.msgVoteOnDismiss({ flag }));
  }

  sendSpecfReq(): void {
    if (isPlaying()) this.send(new ML.msgSpecfReq(ownSeat()));
  }

  sendSpecfHand(): void {
    if (isPicking() && picks().nCount) this.send(new ML.msgSpecfHand({ ...ownSeat(), ...picks() }));
  }

  sendSpecfDanFang(): void {
    const [nDanFang] = picks().nMahs;
    if (isPicking() && nDanFang) this.send(new ML.msgSpecfDanFang({ ...ownSeat(), nDanFang }));
  }

  sendSpecfWall(): void {
    if (isPlaying() && picks().nCount) this.send(new ML.msgSpecfWall(picks()));
  }

  sendSpecfEnd(): void {
    if (isPlaying() || isPicking()) this.send(new ML.msgSpecfEnd(ownSeat()));
  }

  protected subscribe(): void {
    const on: On = (type, handle) =>
      this.on(type, message => {
        if (!('nSeat' in message) || isSeat(Number(message.nSeat))) handle(message);
      });
    const raise: Raise<GameEvents> = (name, ...args) => this.HandleMsg(name, ...args);
    for (const hear of [hearCourse, hearDeal, hearTurns, hearResults, hearProps, hearLeaving])
      hear(on, raise);
  }

  private forward(sID: number, content: object): void {
    this.send(
      new GL.msgClientForward({ sID, sSeat: TableData2.getSelfSeat(), strContent: JSON.stringify(content) }),
    );
  }
}

export const gameController2 = new GameController();
