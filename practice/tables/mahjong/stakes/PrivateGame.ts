import { perSeat } from '#games/mahjong/model/config/seats';
import { GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import type { GameTimeRecord } from '#games/mahjong/model/messages/gameLevelMessages';
import type { Message } from '#net/messages/Message';
import type { Player } from '../../../gateway/Player';
import type { Sitter } from '../../../gateway/rooms/Table';
import type { Company } from '../../common/Company';
import { NO_BONUS } from '../../common/house';
import { closeRoom, closeRoomTo } from '../../common/leaving';
import { firstDealer, nextDealer } from '../rules/dealer';
import type { Dealership, Hand } from '../rules/hand';
import { settle } from '../rules/payment';
import { isGameOver, privateRule, type RoomRule } from '../rules/roomRule';
import { startButton } from '../seating';
import type { BreakOff, Settlement, Stakes } from './Stakes';

/** Games of several hands among friends, for points. After each they read its totals, for as long as they like. */
export class PrivateGame implements Stakes {
  readonly rule: RoomRule;
  /** A game is under way. */
  isBinding = false;
  private played: readonly GameTimeRecord[] = [];
  private readonly scores = new Map<Sitter, number>();
  private dealership?: Dealership;

  constructor(private readonly company: Company) {
    this.rule = privateRule(company.table);
  }

  get isOver(): boolean {
    return !this.isBinding && this.played.length > 0;
  }

  money = (sitter: Sitter) => ({ nPlayTypeScore: this.scoreOf(sitter) });
  notices = (): Message[] => [];

  /** No game begins without the owner. */
  allows(): boolean {
    const { seats, owner } = this.company.table;
    return seats.includes(owner);
  }

  refuse(player: Player): void {
    closeRoomTo(this.company, player);
  }

  standings(hasJustEnded = false): Message[] {
    const { seats } = this.company.table;
    const last = this.played.at(-1);
    return [
      new GL.msgGameTimeInfo({
        // The clients take a game for ended when it has had as many hands, also one for points.
        nGameTime: this.isOver ? this.played.length : this.rule.nRound,
        nCurGameTime: this.played.length,
        GameTimeInfo: [...this.played],
        // A computer's scores stay its own when a friend has taken its seat.
        username: seats.map((sitter, seat) => (sitter && (last?.username[seat] ?? sitter.nickname)) ?? ''),
        nBoxScore: seats.map(sitter => this.scoreOf(sitter)),
        nFirstFlag: Number(hasJustEnded),
      }),
    ];
  }

  beginHand(): Dealership {
    // Before the first hand, too: the sheet names the seats, and each player has it from when he came.
    if (!this.isBinding) this.beginAnew();
    this.isBinding = true;
    return this.dealership ?? firstDealer(this.rule, this.company.world.random);
  }

  settle(hand: Hand, breakOff?: BreakOff): Settlement {
    const { sitters, table, world } = this.company;
    const payment = settle(hand, table.room.base);
    const scores = sitters.map((sitter, seat) => this.scoreOf(sitter) + payment.nWinLost[seat]);
    for (const [seat, sitter] of sitters.entries()) this.scores.set(sitter, scores[seat]);
    const username = sitters.map(({ nickname }) => nickname);
    const numid = sitters.map(({ numid }) => numid);
    this.played = [
      ...this.played,
      { tEndTime: world.clock.now(), username, numid, nScore: payment.nWinLost },
    ];
    this.dealership = nextDealer(hand);

    const isOver = !!breakOff || isGameOver(this.rule, this.played.length, scores);
    const news = isOver ? this.endGame() : this.standings();
    return { ...payment, bonuses: perSeat(() => NO_BONUS), kicks: [], news };
  }

  /** Ends the game between two hands. A client that takes its player to be ready opens no totals. */
  dismiss(): void {
    const { company } = this;
    const news = this.endGame();
    company.tellAll(...company.sitters.flatMap(sitter => company.record(sitter)), ...news, startButton());
  }

  /** Who already waits for the next game goes to the lobby with its owner; the others still have their totals. */
  left(player: Player): void {
    const { company } = this;
    if (player !== company.table.owner) return;
    if (!this.isOver) return closeRoom(company);
    company.tellAll(startButton(false));
    for (const each of company.table.players) if (company.ready.has(each)) closeRoomTo(company, each);
  }

  private scoreOf(sitter?: Sitter): number {
    return (sitter && this.scores.get(sitter)) ?? this.rule.nInitScore;
  }

  private beginAnew(): void {
    this.played = [];
    this.scores.clear();
    this.dealership = undefined;
    this.company.tellAll(...this.standings());
  }

  private endGame(): Message[] {
    const { company } = this;
    this.isBinding = company.table.isClosed = false;
    company.ready.clear();
    company.noteTotals();
    return this.standings(true);
  }
}
