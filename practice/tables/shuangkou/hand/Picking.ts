import { ENUM_GAME_STEP } from '#games/shuangkou/model/gameDefine';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Cards } from '#games/shuangkou/model/rules/cardCode';
import { type Answers, on } from '../../../gateway/answers';
import type { Player } from '../../../gateway/Player';
import { DECK, grantedPicks } from '../rules/deal';
import { SEATS } from '../rules/seats';
import type { Round } from './Round';

const { ZW_GAME_STEP_MAKE_CARD } = ENUM_GAME_STEP;

/** Where the world allows it, the players pick cards for their hands; the rest is dealt as ever. */
export class Picking {
  readonly answers: Answers = [
    on(GL.msgWaitSelectCard, ({ ucCard }, { player }) => void this.take(player, ucCard)),
  ];
  private readonly picks = new Map<number, Cards>();

  constructor(private readonly round: Round) {}

  offer(next: () => void): void {
    const { round, picks } = this;
    if (!round.company.world.options.pickDeals) return next();
    round.goTo(ZW_GAME_STEP_MAKE_CARD);
    round.company.tellAll(new GL.msgSendAllCard({ ucCardCount: DECK.length, ucCard: DECK }));
    round.acknowledgements.await({ kind: 'picks', atMost: 30 }, () => {
      round.dealAnew(SEATS.map(seat => picks.get(seat) ?? []));
      next();
    });
  }

  private take(player: Player, wanted: Cards): void {
    const { round, picks } = this;
    const seat = round.company.seatOf(player);
    if (round.step !== ZW_GAME_STEP_MAKE_CARD || picks.has(seat)) return;
    picks.set(seat, grantedPicks(wanted, [...picks.values()].flat()));
    round.acknowledgements.take(player, 'picks');
  }
}
