import { GameChannel } from '#games/common/model/link/GameChannel';
import { protocolManager } from '#net/messages/ProtocolManager';
import { GAME_ID_STR } from '../gameConfig';
import { GLProtocol as GL } from '../messages/GLProtocol';
import { TableData } from '../table/TableData';
import { table } from '../table/table';
import { isBoxMode } from './currentRoom';
import type { GameEvents } from './gameEvents';
import { hearDeal } from './hearDeal';
import { hearPlay, hearTalkAndProps } from './hearPlay';
import { hearPrivateRoom, hearResults } from './hearResults';
import { hearDress, hearRules } from './hearSetUp';

protocolManager.addGameProtocol(GL, GAME_ID_STR);

/** With these the game has gone on without the deal: after a hidden page, a stalled link or a vote. */
const OVERTAKES_DEAL: readonly number[] = [GL.msgGameStart, GL.msgOutCards, GL.msgWinLost, GL.msgGameEnd].map(
  ({ cmdid }) => cmdid,
);

/** Talk, thrown props and the vote on the room touch no card, and wait for no deal. */
const PASSES_DEAL: readonly number[] = [
  ...[GL.msgQiaoPiHua, GL.msgPlayerUseProp, GL.msgPlayerUseProps, GL.msgRespUseProp],
  ...[GL.msgQueryDismiss, GL.msgRespDismiss, GL.msgDismissResult],
].map(({ cmdid }) => cmdid);

const ClientMode = { ordinary: 1, audition: 2 };

const ownSeat = () => ({ sSeat: TableData.getSelfSeat() });

/** The card game's own messages: it writes what arrives into the model, and sends what the player does. */
class GameController extends GameChannel<GameEvents> {
  readonly className = `GameController_${GAME_ID_STR}`;

  readonly isBoxMode = isBoxMode;

  /** Without arguments a pass, which names no turn. */
  sendOutCards(cards: readonly number[] = [], sCardType = 0, sTurn = 0): void {
    this.send(new GL.msgOutCards({ ...ownSeat(), ucCount: cards.length, ucCards: cards, sCardType, sTurn }));
  }

  sendChaoDi(): void {
    this.send(new GL.msgPlayerChaoDi({ ...ownSeat(), bCanChaodi: true }));
  }

  sendMixCards(): void {
    this.send(new GL.msgReqMixCards());
  }

  sendWaitOpenCard(): void {
    this.send(new GL.msgWaitOpenCard({ ...ownSeat(), bSuccess: true }));
  }

  sendWaitSwapSeat(): void {
    this.send(new GL.msgWaitSwapSeat({ ...ownSeat(), bSuccess: true }));
  }

  sendWaitSelectCard(cards: readonly number[], count = cards.length): void {
    this.send(new GL.msgWaitSelectCard({ ucCard: cards, ucCardCount: count }));
  }

  sendQiaoPiHua(sIndex: number): void {
    this.send(new GL.msgQiaoPiHua({ ...ownSeat(), sIndex }));
  }

  sendReqUseProp(nPropID: number, serverSeat: number): void {
    this.send(new GL.msgReqUseProp({ nPropID, nTargetSeat: serverSeat }));
  }

  sendTrustee(serverSeat: number, bTrust: boolean): void {
    this.send(new GL.msgTrust({ sTrustSeat: serverSeat, bTrust }));
  }

  sendGameClientMode(): void {
    const isAudition = TableData.isContestRoom();
    this.send(
      new GL.msgGameClientMode({ nGameClientMode: isAudition ? ClientMode.audition : ClientMode.ordinary }),
    );
  }

  reqDismiss(): void {
    this.send(new GL.msgReqDismiss());
  }

  reqVoteOnDismiss(flag: number): void {
    this.send(new GL.msgVoteOnDismiss({ flag }));
  }

  override on<T>(type: { new (): T; cmdid: number }, handler: (message: T, cameAt: number) => void): void {
    super.on<T>(type, (message, cameAt) => {
      if (PASSES_DEAL.includes(type.cmdid)) return handler(message, cameAt);
      if (OVERTAKES_DEAL.includes(type.cmdid)) table.hand.deal.end();
      table.hand.deal.take(() => handler(message, cameAt));
    });
  }

  protected subscribe(): void {
    const parts = [hearRules, hearDress, hearDeal, hearPlay, hearTalkAndProps, hearResults, hearPrivateRoom];
    for (const hear of parts) hear(this);
  }
}

export const gameController = new GameController();
