import type * as GameProtocol from '#net/game/gameMessages';
import type { Cancel } from '../../gateway/clock';
import type { Player } from '../../gateway/Player';
import type { Company } from './Company';
import type { DismissVote } from './DismissVote';
import { closeRoomTo } from './leaving';
import type { ThrownProps } from './ThrownProps';

/** Seconds for which a private table keeps the seat of a player who has lost his link, unless he plays or is ready to. */
const SEAT_KEPT = 300;
/** The same at the totals, while he alone keeps the others from their next game. */
const HOLD_UP = 60;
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
  protected awaitReturn(player: Player, seconds = HOLD_UP): void {
    const { absences, company } = this;
    const { table } = company;
    if (!table.isPrivate) return;
    const look = () => {
      if (company.seatOf(player) < 0 || company.isWatching(player)) return;
      // All have closed the page, and the room would call them back for days.
      const isForsaken = table.players.every(each => company.absence(each) >= FORSAKEN);
      if (isForsaken && table.isClosed) this.vote.agree();
      if (isForsaken || this.losesSeat(player, seconds >= SEAT_KEPT)) closeRoomTo(company, player);
      else this.awaitReturn(player, seconds + HOLD_UP);
    };
    absences.get(player)?.();
    absences.set(player, company.timers.after(HOLD_UP, look));
  }

  private losesSeat(player: Player, isLongGone: boolean): boolean {
    const { company, stakes } = this;
    const { ready, table, watching } = company;
    const isAwaited = player !== table.owner && !ready.has(player);
    if (stakes.isOver) {
      const isOwnerThere = watching.includes(table.owner);
      return isLongGone || (isAwaited && isOwnerThere && watching.every(each => ready.has(each)));
    }
    // Before the first hand the others wait for him, and may not even have met him.
    return isLongGone && isAwaited && !table.isClosed;
  }
}
