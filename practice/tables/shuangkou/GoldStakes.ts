import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { EndType } from '#games/shuangkou/model/gameDefine';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Cancel } from '../../gateway/clock';
import { Player } from '../../gateway/Player';
import { type Company, idOf } from '../common/Company';
import { totalOf } from '../common/house';
import { dismissComputers, goldKick, READY_LIMIT, sendAway, unlessReady } from '../common/leaving';
import { payOut, takeFee } from '../common/payOut';
import { matchInfo, matchScoresAt } from './matchInfo';
import { capScores } from './rules/caps';
import type { Hand } from './rules/hand';
import { linesOf } from './rules/multiples';
import type { RoomRules } from './rules/roomRules';
import type { Score } from './rules/score';
import { onOneSide, SEATS } from './rules/seats';
import type { Settlement, Stakes } from './stakes';

const { KICK_REASON_NOT_READY } = GL.msgKickReason.ENUM.FLAG;

/** Seconds. The result screen would stop a clock that came sooner. */
const CLOCK_AFTER = 2;
const WARNING_AT = 50;

const END_VALUES: Record<number, number> = { [EndType.EndType_ShuangKou]: 4, [EndType.EndType_DanKou]: 2 };

/** How many bombs a seat has played, by their lines. */
function bombsOf({ moves }: Hand, seat: number): Record<number, number> {
  const bombs: Record<number, number> = {};
  for (const lines of moves.filter(move => move.seat === seat).map(linesOf))
    if (lines) bombs[lines] = (bombs[lines] ?? 0) + 1;
  return bombs;
}

/** A gold room: each hand is paid at once, and who can't or won't play the next one loses his seat. */
export class GoldStakes implements Stakes {
  readonly binds = false;
  readonly isOver = false;
  private readonly readyClocks = new Map<Player, Cancel[]>();

  constructor(
    private readonly company: Company,
    rules: RoomRules,
  ) {
    company.fee = rules.nServicePay;
  }

  money() {
    return {};
  }

  show(player: Player): void {
    this.company.tell(player, ...matchInfo(this.company));
    if (!this.company.isPlaying) this.expectReady(player);
  }

  settle(hand: Hand, { isPlayedOut, sEscapeSeat, sWinMut, ...score }: Score): Settlement {
    const { company } = this;
    if (isPlayedOut) takeFee(company);
    const { scores, nYXBD } = capScores(
      score.scores,
      company.sitters.map(({ gold }) => gold),
    );
    const before = matchScoresAt(company);
    const bonuses = payOut(company, {
      scores,
      housePays: isPlayedOut,
      multiplier: sWinMut,
      endValue: END_VALUES[score.sEndType] ?? 1,
      bombs: SEATS.map(seat => bombsOf(hand, seat)),
      runaway: sEscapeSeat,
      won: isPlayedOut ? SEATS.map(seat => onOneSide(seat, hand.finished[0])) : undefined,
    });
    const iScore = scores.map((gold, seat) => gold + totalOf(bonuses[seat]));
    return { iScore, replayScore: iScore, nYXBD, bonuses, news: matchInfo(company, before) };
  }

  afterHand(): void {
    const { company } = this;
    for (const sitter of company.sitters) {
      const nReason = goldKick(company, sitter);
      if (nReason) company.tellAll(new GL.msgKickReason({ nSeat: company.seatOf(sitter), nReason }));
    }
    dismissComputers(company);
    for (const player of company.table.players) {
      if (goldKick(company, player)) sendAway(company, player, company.farewell(player));
      else this.expectReady(player);
    }
  }

  left(player: Player): void {
    this.company.tellAll(this.company.farewell(player));
  }

  private expectReady(player: Player): void {
    const { company } = this;
    const nSeat = company.seatOf(player);
    const box = (szText: string) => new FW.msgMessageBox({ ...idOf(player), szText });
    const at = (seconds: number, action: () => void) =>
      unlessReady(company, player, CLOCK_AFTER + seconds, action);
    for (const cancel of this.readyClocks.get(player) ?? []) cancel();
    this.readyClocks.set(player, [
      at(0, () => company.tell(player, new GL.msgClock({ nSeat, nTimeTotal: READY_LIMIT }))),
      at(WARNING_AT, () => company.tell(player, box('请在规定时间内开始游戏,否则将自动退出'))),
      at(READY_LIMIT, () => {
        const kick = new GL.msgKickReason({ nSeat, nReason: KICK_REASON_NOT_READY });
        sendAway(company, player, box('您在规定时间内未开始游戏，自动退出'), kick, company.farewell(player));
      }),
    ]);
  }
}
