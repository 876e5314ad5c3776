import { component, Label } from '#engine';
import { PlayerDetail } from '#games/common/views/detail/PlayerDetail';
import { UserData } from '#session/userData';
import { gameController } from '../../model/controllers/gameController';
import { tableController } from '../../model/controllers/tableController';
import { type PlayerData, userIdOf } from '../../model/table/PlayerData';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { headSpots } from '../spots';

/** The table counts this game alone. Of the own player the lobby knows all that he had when he sat down. */
const experienceOf = (seat: number, player: PlayerData): number =>
  seat === OWN_SEAT && UserData.jy > 0 ? UserData.jy + player.exp - (player.getInitExp() ?? 0) : player.exp;

@component('PlayerInfoPanel_42038')
export class PlayerInfoPanel extends PlayerDetail {
  showSelf(seat: number): void {
    const player = TableData.getPlayerByLocalSeat(seat);
    this.showPlayer(seat, player, headSpots.at(seat), experienceOf(seat, player));
    this.headImage.show(TableData.getPlayerHeadInfo(userIdOf(player)));
    this.showAudition(seat);
  }

  protected playerAt(seat: number): PlayerData | undefined {
    const player = TableData.getPlayerByLocalSeat(seat);
    return player.isVaildPlayer() ? player : undefined;
  }

  protected throwableProps() {
    return TableData.getProps();
  }

  protected throwOwned(propId: number, param: string): void {
    tableController.reqUserPropInfo(propId, 1, param);
  }

  protected throwPaid(propId: number, serverSeat: number): void {
    gameController.sendReqUseProp(propId, serverSeat);
  }

  private showAudition(seat: number): void {
    const { bSignUp, nMatchScore } = TableData.getAuditionResult(seat);
    this.panel.find('auditionNode')!.active = TableData.isContestRoom();
    this.panel.find('auditionScore')!.getComponent(Label)!.text = bSignUp ? nMatchScore : 0;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    playerInfoPanel_42038: PlayerInfoPanel;
  }
}
