import { FuPanData, REPLAY_PARTS, type ReplayPart } from '#games/common/model/replay/transfer';
import type { TableClient } from '#games/common/tableClient.fixture';
import { NORMAL } from '#games/mahjong/model/config/gameConfig';
import { gameController2 } from '#games/mahjong/model/controllers/gameController2';
import { tableController2 } from '#games/mahjong/model/controllers/tableController2';
import type { Message } from '#net/messages/Message';
import { UserData } from '#session/userData';
import { playPass } from '../../features/activities/playPass';
import { answering } from '../../gateway/answers';
import { ManualClock } from '../../gateway/clock';
import type { Player } from '../../gateway/Player';
import { arrive } from '../../gateway/rooms/arriving';
import { atTable } from '../../gateway/rooms/atTable';
import { place } from '../../gateway/rooms/place';
import { roomTable } from '../../gateway/rooms/roomTable';
import { seating } from '../../gateway/rooms/seating';
import type { Table } from '../../gateway/rooms/Table';
import { visitOf } from '../../gateway/rooms/visits';
import { openSession } from '../../gateway/sessions';
import type { World } from '../../gateway/World';
import { testWorld } from '../../gateway/world.fixture';
import type { PracticeLink } from '../../link/PracticeLink';
import { mahjong } from '.';
import { computerMove } from './computer/computerMove';
import type { MahjongTable } from './MahjongTable';
import type { Hand, Move } from './rules/hand';
import { type Chooser, seatsToMove } from './rules/playHand.fixture';
import { seatView } from './rules/seatView';

export interface Place {
  seed?: number;
  /** Not 0 unless wanted, so that the client's own numbering differs from the server's. */
  seat?: number;
  /** Of the gold room: 1 is a lineup room with the white dragon wild, 2 turns a tile up. */
  group?: number;
  gold?: number;
  /** With a rule's text, the table is private. */
  rule?: string;
  pickDeals?: boolean;
}

type Kind<M> = new (fields?: never) => M;

const asComputer: Chooser = (hand, seat) => computerMove(seatView(hand, seat));
const answer = answering(atTable, place, seating, playPass.answers!.lobby!);
const { rooms } = roomTable.find(({ game }) => game === NORMAL.GAMEID)!;

/** A player at the table, and all that the server has sent him. */
export class Guest {
  readonly received: Message[] = [];

  constructor(readonly player: Player) {}

  all<M extends Message>(kind: Kind<M>): M[] {
    return this.received.filter((message): message is M => message instanceof kind);
  }

  last<M extends Message>(kind: Kind<M>): M | undefined {
    return this.all(kind).at(-1);
  }

  /** Straight to the server, as its link hands a message on. */
  say(message: Message): void {
    const { player } = this;
    const caller = { player, link: player.links.lobby!, world: player.world };
    if ('cmdid' in message) player.world.rooms.tableOf(player)?.play?.receive(message, caller);
    else answer(message, caller);
  }

  /** The last one that has come. */
  replayFile(): number[] | undefined {
    const joiner = new FuPanData('appends');
    const parts = this.received.filter(message => REPLAY_PARTS.some(Part => message instanceof Part));
    return parts.map(part => joiner.take(part as ReplayPart)).at(-1);
  }
}

/** The real client at a real table. The server's clock moves only when the test says so. */
export class Seated extends Guest {
  readonly world: World;
  /** Runs whenever the client has caught up with the server. */
  afterStep = (): void | Promise<void> => {};

  constructor(
    readonly client: TableClient,
    player: Player,
    private readonly clock: ManualClock,
  ) {
    super(player);
    this.world = player.world;
    const { link } = client;
    const send = link.send.bind(link);
    link.send = message => {
      this.received.push(message);
      send(message);
    };
    link.onMessage = message => this.say(message);
    player.links.lobby = link;
  }

  get table(): Table {
    return this.world.rooms.tableOf(this.player)!;
  }

  get seat(): number {
    return this.table.seats.indexOf(this.player);
  }

  /** The server's. */
  get hand(): Hand {
    return this.round!.hand;
  }

  get isAwaited(): boolean {
    return !!this.round?.isInPlay && seatsToMove(this.hand).includes(this.seat);
  }

  private get round() {
    return (this.table.play as MahjongTable).round;
  }

  /** Another person, without a client. */
  inviteFriend(name: string): Guest {
    const friend = new Guest(this.world.players.known(name, name));
    const link = { codec: {}, send: (message: Message) => friend.received.push(message) };
    friend.player.links.lobby = link as unknown as PracticeLink;
    this.table.sit(friend.player);
    arrive(this.table, friend.player);
    return friend;
  }

  loseLink(): void {
    this.table.play?.lostLink(this.player);
  }

  async reload(): Promise<void> {
    this.loseLink();
    UserData.sessionId = openSession(this.player, '');
    await this.client.enter(this.player);
  }

  async wait(seconds: number): Promise<void> {
    this.client.settle();
    this.clock.advance(seconds);
    this.client.settle();
  }

  /** Says that he is ready, and waits for the hand to begin. */
  async ready(): Promise<void> {
    const last = this.round;
    tableController2.sendReady();
    await this.waitUntil(() => this.round !== last);
  }

  /** Through the client's controller. */
  async move(move: Move): Promise<void> {
    if (move.is === 'discard') gameController2.sendPlayMah(move.tile);
    else if (move.is === 'meld') gameController2.sendAction({ ins: [], reals: [], from: 0, ...move.meld });
    else if (move.is === 'win') gameController2.sendHu();
    else gameController2.sendCancel();
    this.client.settle();
  }

  /** Lets the server's timers run. The client makes no move. */
  waitUntil(isReached: () => unknown): Promise<void> {
    return this.stepUntil(isReached, () => this.nextTimer());
  }

  playUntil(isReached: () => unknown, choose = asComputer): Promise<void> {
    return this.stepUntil(isReached, async () => {
      if (this.isAwaited) await this.move(choose(this.hand, this.seat));
      else this.nextTimer();
    });
  }

  finishHand(choose?: Chooser): Promise<void> {
    return this.playUntil(() => this.hand.phase.is === 'over', choose);
  }

  private nextTimer(): void {
    if (!this.clock.next()) throw new Error('The table stands still.');
  }

  private async stepUntil(isReached: () => unknown, step: () => unknown): Promise<void> {
    this.client.settle();
    while (!isReached()) {
      await step();
      this.client.settle();
      await this.afterStep();
    }
  }
}

/** The client has been shown its table, and is not ready yet. */
export async function sitDown(client: TableClient, place: Place = {}): Promise<Seated> {
  const { seed = 1, seat = 2, group = 1, gold = 10_000, rule, pickDeals = false } = place;
  const clock = new ManualClock();
  const world = testWorld({ clock, seed, options: { pickDeals } });
  mahjong.start?.(world);
  const player = Object.assign(world.players.known('阿明', '阿明'), { gold });
  const room = rooms.find(room => (rule === undefined ? room.group === group : room.privateKind))!;
  const [server] = room.servers;
  Object.assign(visitOf(player), { room, server });
  const table = Object.assign(world.rooms.open(room, server, player)!, { rule: rule ?? '', password: '7' });
  table.seats.fill(undefined)[seat] = player;
  if (!table.isPrivate) table.fill();

  const seated = new Seated(client, player, clock);
  await seated.reload();
  await seated.wait(1.5);
  return seated;
}
