import { ENUM_GAME_STEP } from '#games/shuangkou/model/gameDefine';
import type { Cards } from '#games/shuangkou/model/rules/cardCode';
import { Timers } from '../../../gateway/Timers';
import { Acknowledgements } from '../../common/Acknowledgements';
import type { Company } from '../../common/Company';
import { nextFixedDeal } from '../fixedDeals';
import { afterSwap, type Deal, deal, type Leftovers } from '../rules/deal';
import { type Hand, startHand } from '../rules/hand';
import type { RoomRules } from '../rules/roomRules';
import { gameStep } from './news';

/** What the phases of a hand share. */
export class Round {
  /** Whatever is set here ends with the hand. */
  readonly timers: Timers;
  readonly acknowledgements: Acknowledgements<'picks' | 'shown' | 'swapped'>;
  step: number = ENUM_GAME_STEP.ZW_GAME_STEP_GAME_START;
  /** The players have got their cards. */
  isDealt = false;
  dealt: Deal;
  /** The hand before the first move and after each, by the seats as they are now. */
  states: Hand[];

  constructor(
    readonly company: Company,
    readonly rules: RoomRules,
    private readonly last?: Leftovers,
  ) {
    const { world } = company;
    this.timers = new Timers(world);
    this.acknowledgements = new Acknowledgements(company, this.timers);
    this.dealt = nextFixedDeal(world, rules) ?? deal(rules, world.random, last);
    this.states = [this.withoutPartners()];
  }

  get hand(): Hand {
    return this.states.at(-1)!;
  }

  goTo(step: number): void {
    this.step = step;
    this.company.tellAll(gameStep(step));
  }

  dealAnew(picks: readonly Cards[]): void {
    this.dealt = deal(this.rules, this.company.world.random, this.last, picks);
    this.states = [this.withoutPartners()];
  }

  /** The holders of the shown card sit down opposite each other. */
  swapSeats(): void {
    const { seats } = this.company.table;
    seats.splice(0, seats.length, ...afterSwap(seats, this.dealt));
    this.states = [startHand(this.rules, this.dealt)];
  }

  stop(): void {
    this.timers.cancel();
    this.acknowledgements.cancel();
  }

  /** Before the swap, whoever sits opposite may be an opponent, so no hand is open. */
  private withoutPartners(): Hand {
    return startHand({ ...this.rules, nOpenCards: 0 }, { ...this.dealt, swap: undefined });
  }
}
