import type * as GameProtocol from '#net/game/gameMessages';
import type { Cancel } from '../../gateway/clock';
import type { Player } from '../../gateway/Player';
import { visitOf } from '../../gateway/rooms/visits';
import type { Company } from './Company';
import type { DismissVote } from './DismissVote';
import type { ThrownProps } from './ThrownProps';

/** Seconds for which a private table keeps the seat of a player who has lost his link, unless he plays or is ready to. */
const SEAT_KEPT = 300;
/** Seconds after which a private game that nobody watches ends. */
const FORSAKEN = 3600;

/** What the table of any game does for those who sit at it. */
export abstract class CompanyTable {
  protected abstract readonly company: Company;
  protected abstract readonly stakes: {
    /** A private game has ended, and its players read the totals. */
    readonly isOver: boolean;
  };
  protected abstract readonly props: ThrownProps;
  protected abstract readonly vote: DismissVote;
  private readonly absences = new Map<Player, Cancel>();

  seeOff(player: Player): void {
    this.company.tell(player, this.company.farewell(player));
  }

  useProp(player: Player, request: GameProtocol.ReqUseProps): boolean {
    return this.props.throwOwned(player, request);
  }

  goldChanged(player: Player): void {
    this.company.showGold(player);
  }

  isForGold(): boolean {
    return this.company.isPlaying && !this.company.table.isPrivate;
  }

  isOver(): boolean {
    return this.stakes.isOver;
  }

  end(): void {
    this.company.timers.cancel();
  }

  /** Call it when his link is lost. A seat that was kept for ever would call him back to old totals. */
  protected awaitReturn(player: Player): void {
    const { absences, company, stakes } = this;
    const look = () => {
      if (company.seatOf(player) < 0 || company.isWatching(player)) return;
      const { isClosed, isPrivate, owner } = company.table;
      // Before the first hand the others wait for him, and may not even have met him.
      const isAwaited = player !== owner && !company.ready.has(player);
      // All have closed the page, and the room would call them back for days.
      const isForsaken = isPrivate && company.table.players.every(each => company.absence(each) >= FORSAKEN);
      if (isForsaken && isClosed) this.vote.agree();
      const isOpen = isPrivate && !isClosed;
      if (!stakes.isOver && !(isOpen && (isAwaited || isForsaken))) return this.awaitReturn(player);
      visitOf(player).room = undefined;
      company.world.rooms.leave(player);
    };
    absences.get(player)?.();
    absences.set(player, company.timers.after(SEAT_KEPT, look));
  }
}
