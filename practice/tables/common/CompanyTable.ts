import type * as GameProtocol from '#net/game/gameMessages';
import type { Player } from '../../gateway/Player';
import type { Company } from './Company';
import type { ThrownProps } from './ThrownProps';

/** What the table of any game does for those who sit at it. */
export abstract class CompanyTable {
  protected abstract readonly company: Company;
  protected abstract readonly props: ThrownProps;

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

  end(): void {
    this.company.timers.cancel();
  }
}
