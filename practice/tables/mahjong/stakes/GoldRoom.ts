import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { GLProtocol2 as GL, KICK_REASON } from '#games/mahjong/model/messages/GLProtocol2';
import type { Message } from '#net/messages/Message';
import type { Cancel } from '../../../gateway/clock';
import type { Player } from '../../../gateway/Player';
import { type Company, idOf } from '../../common/Company';
import { totalOf } from '../../common/house';
import {
  GOLD_KICK,
  goldKick,
  READY_LIMIT,
  sendAway,
  topUpComputers,
  unlessReady,
} from '../../common/leaving';
import { payOut, takeFee } from '../../common/payOut';
import { firstDealer, nextDealer } from '../rules/dealer';
import { type Dealership, type Hand, winOf } from '../rules/hand';
import { escapeCost, settle } from '../rules/payment';
import { goldRule, type RoomRule } from '../rules/roomRule';
import { type BreakOff, type Settlement, type Stakes, sentAway } from './Stakes';

// Seconds after the result. Any sooner, a poor player's leaving would empty his result screen.
const COUNTDOWN_AFTER = 6;
const POOR_LEAVE_AFTER = 8;

/** Each hand stands for itself, costs a fee and is paid in gold. */
export class GoldRoom implements Stakes {
  readonly rule: RoomRule;
  readonly isOver = false;
  /** Known from the end of the first hand on. */
  private dealership?: Dealership;
  private limits: Cancel[] = [];
  /** When those who can play the next hand have to be ready for it. */
  private readonly readyBy = new Map<Player, number>();

  constructor(private readonly company: Company) {
    const { group, base } = company.table.room;
    this.rule = goldRule(group);
    company.fee = base;
  }

  get isBinding(): boolean {
    return this.company.isPlaying;
  }

  money = () => ({});
  standings = (): Message[] => [];

  allows(player: Player): boolean {
    return goldKick(this.company, player) !== GOLD_KICK.tooLittle;
  }

  beginHand(): Dealership {
    const { company } = this;
    for (const cancel of this.limits.splice(0)) cancel();
    this.readyBy.clear();
    topUpComputers(company);
    return this.dealership ?? firstDealer(this.rule, company.world.random);
  }

  notices(): Message[] {
    return [new FW.msgMessageBox({ szText: `本场对局费${this.company.fee}金币` })];
  }

  showLimit(player: Player): void {
    const { company, readyBy } = this;
    const nSecond = Math.round((readyBy.get(player) ?? 0) - company.world.clock.exactly());
    if (nSecond <= 0 || company.ready.has(player)) return;
    company.tell(player, new FW.msgPlayerTimer({ ...idOf(player), nSeat: company.seatOf(player), nSecond }));
  }

  settle(hand: Hand, { runaway }: BreakOff = {}): Settlement {
    const { company } = this;
    const { room, players } = company.table;
    // Not before: the servers may end meanwhile.
    takeFee(company);
    const purses = company.sitters.map(({ gold }) => gold);
    const payment = settle(hand, room.base, purses);
    if (runaway !== undefined) payment.nWinLost[runaway] -= Math.min(purses[runaway], escapeCost(room.base));
    const win = winOf(hand);
    const outcome = { scores: payment.nWinLost, housePays: !!win, multiplier: win?.multiple ?? 0, runaway };
    const bonuses = payOut(company, outcome);

    this.dealership = nextDealer(hand);
    for (const player of players) this.limitStay(player);
    const kicks = players.flatMap(player => this.kick(player, goldKick(company, player)));
    // With what the house has added, but without the fee.
    const nWinLost = payment.nWinLost.map((gold, seat) => gold + totalOf(bonuses[seat]));
    return { ...payment, nWinLost, bonuses, kicks, news: [] };
  }

  private kick(player: Player, nReason?: number): GL.msgKickReason[] {
    return nReason ? [new GL.msgKickReason({ nSeat: this.company.seatOf(player), nReason })] : [];
  }

  private limitStay(player: Player): void {
    const { company } = this;
    const after = (seconds: number, action: () => void) =>
      void this.limits.push(unlessReady(company, player, seconds, action));
    const farewell = company.farewell(player);
    if (!this.allows(player))
      return after(POOR_LEAVE_AFTER, () => sendAway(company, player, farewell, sentAway()));

    const limit = COUNTDOWN_AFTER + READY_LIMIT;
    this.readyBy.set(player, company.world.clock.exactly() + limit);
    after(COUNTDOWN_AFTER, () => this.showLimit(player));
    after(limit, () =>
      sendAway(company, player, ...this.kick(player, KICK_REASON.KICK_REASON_NOT_READY), farewell),
    );
  }
}
