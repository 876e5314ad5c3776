import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { type Answers, on } from '../../gateway/answers';
import type { Player } from '../../gateway/Player';
import type { Company } from '../common/Company';
import { canSpare } from '../common/payOut';
import type { RoomRules } from './rules/roomRules';

const { FLAG } = GL.msgRespMixCards.ENUM;

/** Between hands each player may cut the cards once; the first time at a table it is free. */
export class Cuts {
  readonly answers: Answers = [on(GL.msgReqMixCards, (_, { player }) => void this.cut(player))];
  /** With what they have paid. */
  private readonly cutters = new Map<Player, number>();
  private readonly hadFreeCut = new Set<Player>();

  constructor(
    private readonly company: Company,
    private readonly rules: RoomRules,
  ) {}

  freeFor(player: Player): number {
    return this.rules.nCanMix && !this.hadFreeCut.has(player) ? 1 : 0;
  }

  /** The seats that have cut for the hand that begins. */
  take(): number[] {
    const seats = [...this.cutters.keys()].map(player => this.company.seatOf(player));
    this.cutters.clear();
    return seats.filter(seat => seat >= 0);
  }

  /** Nobody pays for a hand that begins without him. */
  left(player: Player): void {
    player.gold += this.cutters.get(player) ?? 0;
    this.cutters.delete(player);
  }

  private cut(player: Player): void {
    const { company, rules } = this;
    const reply = (flag: number) => company.tell(player, new GL.msgRespMixCards({ flag }));
    const fee = this.freeFor(player) ? 0 : rules.nMixFee;
    if (company.isPlaying || !rules.nCanMix) return reply(FLAG.RESP_MIX_CARDS_INVALID_STATE);
    if (this.cutters.has(player)) return reply(FLAG.RESP_MIX_CARDS_REPEATED);
    if (!canSpare(company, player, fee)) return reply(FLAG.RESP_MIX_CARDS_FAILED_TO_PAY);

    this.cutters.set(player, fee);
    this.hadFreeCut.add(player);
    player.gold -= fee;
    reply(FLAG.RESP_MIX_CARDS_SUCCESS);
    if (fee) company.tellAll(...company.record(player));
    else company.tell(player, new GL.msgFreeMixCardsCount({ count: 0 }));
  }
}
