import { FWProtocol } from '#games/common/model/frame/FWProtocol';
import { ENUM_PLAYER_STATE } from '#games/common/model/frame/frameValues';
import type { Message } from '#net/messages/Message';
import { topUp } from '../../features/activities/playPass/pass';
import { sendMail } from '../../features/profile/mail/mailbox';
import { vipLevel } from '../../gateway/charges';
import { Player } from '../../gateway/Player';
import { userInfo } from '../../gateway/rooms/arriving';
import type { Sitter, Table } from '../../gateway/rooms/Table';
import { Timers } from '../../gateway/Timers';
import type { World } from '../../gateway/World';
import { looksOf } from './looks';

const {
  msgPlayerBreak,
  msgPlayerData,
  msgPlayerDataEx,
  msgPlayerEnter,
  msgPlayerLeave,
  msgPlayerRelink,
  msgTableData,
} = FWProtocol;
const { ZW_PLAYER_STATE_PLAYING, ZW_PLAYER_STATE_READY, ZW_PLAYER_STATE_WAIT } = ENUM_PLAYER_STATE;

/** A sitter as the messages name him. */
export const idOf = ({ areaid, numid }: Sitter) => ({ nBrandID: areaid, nNumberID: numid });

export interface Manners {
  /** His sex as this game's client counts it, where that is not the lobby's way. */
  sex?(sitter: Sitter): number;
  /** The fields of his record that show his money, where they don't simply show his gold. */
  money(sitter: Sitter): { nPlayTypeScore?: number; nGameMoney?: number };
  /** What else the others must learn of a newcomer. */
  looks(sitter: Sitter, seat: number): Message[];
}

/** Those who sit at a table: who of them is ready, who sees it, and the way to speak to them. */
export class Company {
  readonly world: World;
  /** Whatever is set here ends with the table. */
  readonly timers: Timers;
  readonly ready = new Set<Sitter>();
  isPlaying = false;
  /** What a hand costs everybody. It is taken when the hand ends. */
  fee = 0;
  /** Only these get messages: a player whose link was lost has a new screen, which must be shown all first. */
  private readonly watchers = new Set<Player>();
  private readonly lostAt = new WeakMap<Player, number>();
  private readonly toldGold = new WeakMap<Sitter, number>();
  private readonly introduced = new WeakSet<Sitter>();
  /** What the last hand, or a private game, has brought those who have not seen its end. */
  readonly missed = new Map<Player, string>();
  private readonly replays = new Map<Player, readonly Message[]>();

  constructor(
    readonly table: Table,
    private readonly manners: Manners,
  ) {
    this.world = table.owner.world;
    this.timers = new Timers(this.world);
  }

  /** In the order of the seats. While a hand runs there are four, so the index is the seat. */
  get sitters(): Sitter[] {
    return this.table.seats.filter(sitter => sitter !== undefined);
  }

  get watching(): Player[] {
    return this.table.players.filter(player => this.watchers.has(player));
  }

  /** The receiver first, since his client places all others by his seat. */
  sittersFor(player: Player): Sitter[] {
    return [player, ...this.sitters.filter(sitter => sitter !== player)];
  }

  seatOf(sitter: Sitter): number {
    return this.table.seats.indexOf(sitter);
  }

  isWatching(sitter?: Sitter): sitter is Player {
    return sitter instanceof Player && this.watchers.has(sitter);
  }

  /** From now on the player gets messages. Those who are there meet him, unless he has only come back. */
  admit(player: Player): void {
    this.introduce(player);
    if (this.lostAt.delete(player)) this.tellAll(new msgPlayerRelink(idOf(player)));
    this.watchers.add(player);
    this.missed.delete(player);
  }

  lose(player: Player): void {
    if (!this.watchers.delete(player)) return;
    this.lostAt.set(player, this.world.clock.exactly());
    this.tellAll(new msgPlayerBreak(idOf(player)));
  }

  /** Marks those of them who are away, for a player who comes meanwhile. */
  lostLinks(sitters: readonly Sitter[]): Message[] {
    const away = sitters.filter(sitter => sitter instanceof Player && this.lostAt.has(sitter));
    return away.map(sitter => new msgPlayerBreak(idOf(sitter)));
  }

  /** For how many seconds the player has not seen the table. */
  absence(player: Player): number {
    const now = this.world.clock.exactly();
    return now - (this.lostAt.get(player) ?? now);
  }

  introduce(sitter: Sitter): void {
    if (this.introduced.has(sitter)) return;
    this.introduced.add(sitter);
    // The gateway tells of the players' heads itself.
    if (!(sitter instanceof Player)) this.tellAll(userInfo(this.table, sitter));
    this.tellAll(...this.entrance(sitter), ...this.manners.looks(sitter, this.seatOf(sitter)));
  }

  /** Of a sitter whose seat is free again; `company.farewell(sitter)` tells the others. */
  forget(sitter: Sitter): void {
    if (sitter instanceof Player) {
      this.watchers.delete(sitter);
      this.lostAt.delete(sitter);
      this.replays.delete(sitter);
      this.writeOfMissed(sitter);
    }
    this.ready.delete(sitter);
    this.introduced.delete(sitter);
  }

  /** Call it when a private game has ended. */
  noteTotals(): void {
    for (const player of this.table.players)
      if (!this.isWatching(player))
        this.missed.set(player, `最终分数：${this.manners.money(player).nPlayTypeScore}`);
  }

  /** He comes back when his seat is gone, and with it the result and his pass's help. */
  private writeOfMissed(player: Player): void {
    const result = this.missed.get(player);
    if (!result) return;
    this.missed.delete(player);
    if (!this.table.isPrivate) topUp(player);
    const { name } = this.table.room;
    const content = `您离开期间，${name}的对局已结束，您的${result}。`;
    sendMail(player, { subject: '对局已结束', content });
  }

  tell(sitter: Sitter | undefined, ...messages: Message[]): void {
    if (this.isWatching(sitter)) for (const message of messages) sitter.send(message);
  }

  tellAll(...messages: Message[]): void {
    this.tellEach(() => messages);
  }

  tellEach(messagesFor: (seat: number, player: Player) => Message[]): void {
    for (const player of this.watching) this.tell(player, ...messagesFor(this.seatOf(player), player));
  }

  /** `file` is the hand that has just ended. */
  giveReplay(player: Player, file: readonly Message[]): void {
    this.replays.set(player, file);
    this.tell(player, ...file);
  }

  /** For a player who is back between two hands: he may have missed it, and his device keeps it once. */
  repeatReplay(player: Player): void {
    if (!this.isPlaying) this.tell(player, ...(this.replays.get(player) ?? []));
  }

  tableData(): Message {
    const { room, server, number } = this.table;
    return new msgTableData({ nGameID: room.game, nRoomID: server, nTableID: number, nRoomMode: room.mode });
  }

  playerData(sitter: Sitter): Message {
    const { nickname, gold, record } = sitter;
    this.toldGold.set(sitter, gold);
    return new msgPlayerData({
      ...idOf(sitter),
      szNickname: nickname,
      nFaceID: sitter.headid,
      nVipID: sitter instanceof Player ? vipLevel(sitter) : 0,
      nSex: this.manners.sex?.(sitter) ?? sitter.sex,
      nSeat: this.seatOf(sitter),
      nCharm: looksOf(sitter).charm,
      nPlayTypeScore: gold,
      nGameMoney: gold,
      nGameExp: record.jy,
      nWin: record.win,
      nLose: record.lost,
      nDraw: record.peace,
      ...this.manners.money(sitter),
    });
  }

  state(sitter: Sitter): Message {
    const waiting = this.ready.has(sitter) ? ZW_PLAYER_STATE_READY : ZW_PLAYER_STATE_WAIT;
    const nPlayState = this.isPlaying ? ZW_PLAYER_STATE_PLAYING : waiting;
    return new msgPlayerDataEx({ ...idOf(sitter), nPlayState });
  }

  /** The data wipe the state that the client knows, so it always follows them. */
  record(sitter: Sitter): Message[] {
    return [this.playerData(sitter), this.state(sitter)];
  }

  /** Tells all of his gold, if that is news. */
  showGold(player: Player): void {
    if (this.toldGold.get(player) !== player.gold) this.tellAll(...this.record(player));
  }

  entrance(sitter: Sitter): Message[] {
    return [...this.record(sitter), new msgPlayerEnter(idOf(sitter))];
  }

  farewell(sitter: Sitter, szCause = ''): Message {
    return new msgPlayerLeave({ ...idOf(sitter), szCause });
  }
}
