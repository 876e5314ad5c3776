import { normalProps } from '#lobby/base/props/catalogue/normalProps';
import type * as GameProtocol from '#net/game/gameMessages';
import { type Answers, on } from '../../gateway/answers';
import type { Player } from '../../gateway/Player';
import { propsOf, spend } from '../../gateway/props';
import type { Sitter } from '../../gateway/rooms/Table';
import type { Company } from './Company';
import { looksOf } from './looks';
import type { Incoming, Outgoing } from './messageWith';
import { canSpare } from './payOut';

const FIRST_GIFT = 120265;
const LAST_GIFT = 120271;
/** Paid ones, for each player in a hand. */
const MOST_THROWS = 10;

const Flag = { thrown: 0, tooOften: 1, tooPoor: 2, noSuchProp: 3, nobodyThere: 4 } as const;

export interface PropMessages {
  Request: Incoming<{ nPropID: number; nTargetSeat: number }>;
  Reply: Outgoing<{ nPropID: number; nFlag: number }>;
  Paid: Outgoing<{ nSeat: number; nTargetSeat: number; nPropID: number }>;
  Owned: Outgoing<{ seat: number; info: string }>;
}

function giftOf(id: number): { price: number; charm: number } | undefined {
  const prop = id >= FIRST_GIFT && id <= LAST_GIFT ? normalProps[id] : undefined;
  return prop && { price: prop.price ?? 0, charm: prop.score ?? 0 };
}

/** Roses, eggs and the like, which change the charm of whom they hit. */
export class ThrownProps {
  readonly answers: Answers;
  private readonly throws = new Map<Player, number>();

  constructor(
    private readonly company: Company,
    private readonly messages: PropMessages,
  ) {
    this.answers = [
      on(
        messages.Request,
        ({ nPropID, nTargetSeat }, { player }) => void this.buy(player, nPropID, nTargetSeat),
      ),
    ];
  }

  newHand(): void {
    this.throws.clear();
  }

  /** Of the client's text only the seat is taken, as a number. */
  throwOwned(player: Player, { props_id: id, param }: GameProtocol.ReqUseProps): boolean {
    const { company } = this;
    const toSeat = Number(/\btoSeat=(\d+);/.exec(Buffer.from(param ?? []).toString())?.[1]);
    const target = company.table.seats[toSeat];
    const gift = giftOf(id);
    if (!gift || !target || !spend(propsOf(player), id, 1)) return false;
    const info = `client_param=[[propsid=${id};addcharm=${gift.charm};propId=${id};toSeat=${toSeat};]];`;
    company.tellAll(new this.messages.Owned({ seat: company.seatOf(player), info }));
    this.hit(target, gift.charm);
    return true;
  }

  private buy(player: Player, nPropID: number, nTargetSeat: number): void {
    const { company, messages, throws } = this;
    const reply = (nFlag: number) => company.tell(player, new messages.Reply({ nPropID, nFlag }));
    const target = company.table.seats[nTargetSeat];
    const gift = giftOf(nPropID);
    const count = throws.get(player) ?? 0;
    if (!gift) return reply(Flag.noSuchProp);
    if (!target) return reply(Flag.nobodyThere);
    if (count >= MOST_THROWS) return reply(Flag.tooOften);
    if (!canSpare(company, player, gift.price)) return reply(Flag.tooPoor);

    throws.set(player, count + 1);
    player.gold -= gift.price;
    reply(Flag.thrown);
    company.tellAll(new messages.Paid({ nSeat: company.seatOf(player), nTargetSeat, nPropID }));
    if (target !== player) company.tellAll(...company.record(player));
    this.hit(target, gift.charm);
  }

  private hit(target: Sitter, charm: number): void {
    looksOf(target).charm += charm;
    this.company.tellAll(...this.company.record(target));
  }
}
