import { perSeat } from '#games/mahjong/model/config/seats';
import { GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import type { GameTimeRecord } from '#games/mahjong/model/messages/gameLevelMessages';
import type { Message } from '#net/messages/Message';
import type { Player } from '../../../gateway/Player';
import type { Sitter } from '../../../gateway/rooms/Table';
import type { Company } from '../../common/Company';
import { NO_BONUS } from '../../common/house';
import { clearTable, closeRoom, closeRoomTo, sendAway } from '../../common/leaving';
import { firstDealer, nextDealer } from '../rules/dealer';
import type { Dealership, Hand } from '../rules/hand';
import { settle } from '../rules/payment';
import { isGameOver, privateRule, type RoomRule } from '../rules/roomRule';
import { type BreakOff, type Settlement, type Stakes, sentAway } from './Stakes';

/** Seconds from a game's end until its table is gone. The totals open after about five, and want to be read. */
export const CLOSING = 15;

/** A game of several hands among friends, for points. */
export class PrivateGame implements Stakes {
  rule: RoomRule;
  readonly fee = 0;
  private state: 'new' | 'running' | 'over' | 'dissolved' = 'new';
  private played: readonly GameTimeRecord[] = [];
  private readonly scores = new Map<Sitter, number>();
  private dealership?: Dealership;
  /** Takes a player from the totals who would go on, when no hand can follow. */
  refuse = (_: Player): void => {};

  constructor(private readonly company: Company) {
    this.rule = privateRule(company.table);
  }

  get isBinding(): boolean {
    return this.state === 'running';
  }

  money = (sitter: Sitter) => ({ nPlayTypeScore: this.scoreOf(sitter) });
  allows = (): boolean => this.state !== 'dissolved';
  notices = (): Message[] => [];

  standings(hasJustEnded = false): Message[] {
    const { seats } = this.company.table;
    return [
      new GL.msgGameTimeInfo({
        nGameTime: this.rule.nRound,
        nCurGameTime: this.played.length,
        GameTimeInfo: [...this.played],
        username: seats.map(sitter => sitter?.nickname ?? ''),
        nBoxScore: seats.map(sitter => this.scoreOf(sitter)),
        nFirstFlag: Number(hasJustEnded),
      }),
    ];
  }

  beginHand(): Dealership {
    if (this.state === 'over') this.beginAnew();
    this.state = 'running';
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

    const newRule = breakOff ? this.dissolve() : [];
    if (this.isBinding && isGameOver(this.rule, this.played.length, scores)) {
      this.state = 'over';
      table.isClosed = false;
    }
    const news = [...newRule, ...this.standings(!this.isBinding)];
    return { ...payment, bonuses: perSeat(() => NO_BONUS), kicks: [], news, isLast: !!breakOff };
  }

  /** The owner has gone, and no game begins without him. */
  close(): void {
    const { company, played, state } = this;
    if (state === 'dissolved') return;
    this.state = 'dissolved';
    this.refuse = player => closeRoomTo(company, player);
    company.ready.clear();
    const unread = (played.at(-1)?.tEndTime ?? 0) + CLOSING - company.world.clock.now();
    if (unread > 0) company.timers.after(unread, () => closeRoom(company));
    else closeRoom(company);
  }

  private scoreOf(sitter?: Sitter): number {
    return (sitter && this.scores.get(sitter)) ?? this.rule.nInitScore;
  }

  private beginAnew(): void {
    const { company } = this;
    this.played = [];
    this.scores.clear();
    this.dealership = undefined;
    company.tellAll(new GL.msgRoomRuleExx(this.rule), ...this.standings());
  }

  /** Makes the hands played the game's length. Gives the rule, where the client needs it to see that this is the end. */
  private dissolve(): Message[] {
    const { company, rule } = this;
    this.state = 'dissolved';
    this.refuse = player => sendAway(company, player, sentAway());
    this.rule = { ...rule, nRound: this.played.length, nBoxPlayMode: 0, nInitScore: 0 };
    company.timers.after(CLOSING, () => clearTable(company, () => [sentAway()]));
    return rule.nInitScore ? [new GL.msgRoomRuleExx(this.rule)] : [];
  }
}
