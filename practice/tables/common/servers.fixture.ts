import { EventEmitter } from 'node:events';
import type { WebSocket } from 'ws';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { GameProtocol } from '#net/game/GameProtocol';
import type { Message } from '#net/messages/Message';
import { PacketCodec } from '#net/packet/PacketCodec';
import { UserType } from '#session/login/codes';
import { features } from '../../features';
import { ManualClock } from '../../gateway/clock';
import type { Player } from '../../gateway/Player';
import type { Table } from '../../gateway/rooms/Table';
import { tableGames } from '../../gateway/rooms/tableGames';
import { openSession } from '../../gateway/sessions';
import { reception } from '../../gateway/startGateway';
import type { World, WorldSetup } from '../../gateway/World';
import { testWorld } from '../../gateway/world.fixture';
import { PracticeLink } from '../../link/PracticeLink';
import { serverMessages } from '../../link/serverMessages';

const { ReqJoinEmptyTable, ReqJoinRoom, ReqPlayerAct, ReqPlayerConnect, ReqPlayerSet } = GameProtocol;

type Kind<M> = new (fields?: never) => M;

const PASSWORD = Buffer.from('7');

/** The lobby's gateway without sockets, and with a clock that the test moves. */
export class TestServers {
  readonly clock = new ManualClock();
  readonly world: World;
  readonly welcome: (link: PracticeLink) => void;
  /** Runs whenever no packet is under way. */
  onQuiet = (): void => {};
  private readonly underWay: (() => void)[] = [];
  private isDelivering = false;

  constructor(setup: WorldSetup = {}) {
    this.world = testWorld({ ...setup, clock: this.clock });
    for (const feature of features) feature.start?.(this.world);
    this.welcome = reception('lobby', this.world, features);
  }

  /** Lets time pass, with the packets delivered after each timer. */
  pass(seconds: number): void {
    let isOver = false;
    this.clock.after(seconds, () => (isOver = true));
    this.passUntil(() => isOver);
    this.clock.advance(0);
    this.deliver();
  }

  passUntil(isReached: () => unknown): void {
    for (this.deliver(); !isReached(); this.deliver())
      if (!this.clock.next()) throw new Error(`nothing happens any more, and still not: ${isReached}`);
  }

  post(delivery: () => void): void {
    this.underWay.push(delivery);
  }

  deliver(): void {
    if (this.isDelivering) return;
    this.isDelivering = true;
    while (this.underWay.length) {
      while (this.underWay.length) this.underWay.shift()?.();
      this.onQuiet();
    }
    this.isDelivering = false;
  }
}

/** A player who is logged in. All that he says and hears passes the real codec. */
export class Guest {
  /** Oldest first. */
  readonly heard: Message[] = [];
  player!: Player;
  onMessage = (_: Message): void => {};
  private readonly codec = new PacketCodec(serverMessages);
  private socket!: EventEmitter;

  constructor(
    readonly servers: TestServers,
    private readonly device = 'phone',
  ) {
    this.logIn();
  }

  get table(): Table {
    return this.servers.world.rooms.tableOf(this.player)!;
  }

  get seat(): number {
    return this.table?.seats.indexOf(this.player) ?? -1;
  }

  /** On a new link. */
  logIn(): void {
    const { servers } = this;
    const send = (packet: Uint8Array) => servers.post(() => this.hear(packet));
    this.socket = Object.assign(new EventEmitter(), { send, close: () => {} });
    servers.welcome(new PracticeLink(this.socket as unknown as WebSocket));
    this.send(
      new SrsProtocol.ReqPlayerConnect({ usertype: UserType.identify, identify: Buffer.from(this.device) }),
    );
    this.player = servers.world.players.numbered(Number(this.last(SrsProtocol.RespPlayerConnect)?.numid))!;
  }

  loseLink(): void {
    this.socket.emit('close');
    this.servers.deliver();
  }

  send(...messages: Message[]): void {
    const { codec, servers, socket } = this;
    for (const message of messages) servers.post(() => socket.emit('message', codec.encode(message)));
    servers.deliver();
  }

  /** Takes a seat in a gold room, with enough gold for it. */
  sitDown(server: number, level = 0, gold?: number): this {
    const { advised } = this.servers.world.rooms.find(server, level)!;
    this.player.gold = gold ?? Math.round((advised[0] + (advised[1] ?? 3 * advised[0])) / 2);
    this.send(new ReqJoinRoom({ room_id: server, hardware_flag: level << 8 }));
    if (!this.table) this.send(new ReqPlayerAct({ action: ReqPlayerAct.Action.kSitdown }));
    return this;
  }

  openPrivateTable(server: number, rule = ''): this {
    const set = new ReqPlayerSet({ data: { mask: 2, passwd: PASSWORD }, rule: Buffer.from(rule) });
    this.send(new ReqJoinRoom({ room_id: server }), set, new ReqJoinEmptyTable());
    return this;
  }

  joinFriend({ table }: Guest): this {
    const sit = new ReqPlayerAct({
      action: ReqPlayerAct.Action.kSitdown,
      table_id: table.number,
      pwd: PASSWORD,
    });
    this.send(new ReqJoinRoom({ room_id: table.server }), sit);
    return this;
  }

  /** Asks for the table, as its scene does. */
  connect(): this {
    this.send(new ReqPlayerConnect({ session_id: openSession(this.player, this.device) }));
    return this;
  }

  all<M>(type: Kind<M>): M[] {
    return this.heard.filter(message => message instanceof type) as M[];
  }

  last<M>(type: Kind<M>, fits = (_: M) => true): M | undefined {
    return this.all(type).filter(fits).at(-1);
  }

  /** The class names of what he has heard since the last call, which he then forgets. */
  takeNames(): string[] {
    return this.heard.splice(0).map(message => message.constructor.name);
  }

  private hear(packet: Uint8Array): void {
    if (this.table) this.codec.gameId = tableGames.get(this.table.room.game)?.messages;
    const message = this.codec.decode(packet)!.protocol;
    this.heard.push(message);
    this.onMessage(message);
  }
}
