import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import type { TableClient } from '#games/common/tableClient.fixture';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Play } from '#games/shuangkou/model/rules/cardType';
import { GameProtocol } from '#net/game/GameProtocol';
import type { Message } from '#net/messages/Message';
import { Guest } from '../common/servers.fixture';
import type { CardTable } from './CardTable';
import { chooseMove } from './computer/chooseMove';
import { counted } from './hand/news';
import type { Round } from './hand/Round';
import { seatView } from './rules/seatView';

/** Servers of the games' first rooms. */
export const Server = {
  plain: 4120,
  drova: 4110,
  fenka: 4100,
  doubling: 4130,
  onlineMatch: 4127,
  private: 4193,
};

export const outCards = ({ cards, type }: Play, sTurn: number): Message =>
  new GL.msgOutCards({ ...counted(cards), sCardType: type, sTurn });

/** A player at a card table, who can be left to play by himself. */
export class CardGuest extends Guest {
  plays = false;
  acknowledges = true;

  override onMessage = (message: Message): void => {
    const endsAnimation = message instanceof GL.msgPlayerCardsEx || message instanceof GL.msgOpenCardSeat;
    if (this.acknowledges && endsAnimation) this.send(new GL.msgWaitOpenCard());
    if (this.acknowledges && message instanceof GL.msgSwapSeat) this.send(new GL.msgWaitSwapSeat());
    if (this.plays && message instanceof GL.msgPower && message.sPowerSeat === this.seat) this.move();
  };

  /** The server's own record of the running hand. */
  get round(): Round {
    return (this.table?.play as CardTable | undefined)?.current?.round as Round;
  }

  /** The real client gets what he hears at the table, and speaks through him. */
  standFor(client: TableClient): void {
    const own = this.onMessage;
    this.onMessage = message => {
      if ('cmdid' in message) client.link.send(message);
      own(message);
    };
    client.link.onMessage = message => {
      if ('cmdid' in message || message instanceof GameProtocol.ReqClientAward) this.send(message);
      else if (message instanceof GameProtocol.ReqPlayerConnect) this.connect();
    };
    this.servers.onQuiet = () => client.settle();
  }

  ready(): this {
    this.send(new FW.msgPlayerStart());
    return this;
  }

  move(): void {
    const { hand } = this.round;
    this.send(outCards(chooseMove(seatView(hand, this.seat)), hand.turn));
  }

  /** Gets ready, and waits for the first turn. */
  beginHand(): this {
    this.awaitNext(GL.msgPower, () => this.ready());
    return this;
  }

  /** Plays to the result, from wherever the table is. */
  playHand(): GL.msgWinLost {
    this.plays = true;
    const isOnTurn = this.round && this.last(GL.msgPower)?.sTurn === this.round.hand.turn;
    const goOn = () => (isOnTurn && this.round.hand.onTurn === this.seat ? this.move() : this.ready());
    const result = this.awaitNext(GL.msgWinLost, goOn);
    this.plays = false;
    return result;
  }

  awaitNext<M>(type: new () => M, first = (): unknown => undefined): M {
    const before = this.last(type);
    first();
    this.servers.passUntil(() => this.last(type) !== before);
    return this.last(type)!;
  }
}

/** Takes a seat. */
export type Seat = (guest: CardGuest) => CardGuest;
export const inGoldRoom = (server: number) => (guest: CardGuest) => guest.sitDown(server);
export const inPrivateRoom = (rule: string) => (guest: CardGuest) =>
  guest.openPrivateTable(Server.private, rule);

export const OPEN_HANDS = 'gametype=3;HaveOpenCard=1;HaveMingPai=1;';

/** One for each set of rules. */
export const tables: [string, Seat][] = [
  ['42059', inGoldRoom(Server.plain)],
  ['42061', inGoldRoom(Server.drova)],
  ['42038', inGoldRoom(Server.fenka)],
  ['42228', inGoldRoom(Server.doubling)],
  ['private, with open hands', inPrivateRoom(OPEN_HANDS)],
  ['private, unshuffled', inPrivateRoom('gametype=1;HaveOpenCard=0;MCNoS=1;gamezhang=7;PTL=0;SK_BGT=2;')],
  ['private, without wilds', inPrivateRoom('gametype=0;FixedBaseScore=2;SK_BMT=2;')],
];
