import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { PlayerDetail } from '#games/common/views/detail/PlayerDetail';
import { gameController2 } from '../../model/controllers/gameController2';
import { tableController2 } from '../../model/controllers/tableController2';
import type { PlayerData2 } from '../../model/table/PlayerData2';
import { TableData2 } from '../../model/table/TableData2';
import { headSpots } from '../seats/headSpots';
import { showHead } from '../seats/showHead';

@activeUIEmit
@component('PlayerInfoNewLayer_42092')
export class PlayerInfoNewLayer extends PlayerDetail {
  override hears() {
    return { showSelf: (local: number): void => this.showPlayerInfo(local) };
  }

  showPlayerInfo(local: number): void {
    const player = this.playerAt(local);
    if (!player) {
      this.onCloseCB();
      return;
    }
    this.showPlayer(local, player, headSpots.at(local) ?? { x: 0, y: 0 });
    showHead(this.headImage, player);
  }

  protected playerAt(local: number): PlayerData2 | undefined {
    return TableData2.getPlayerByLocalSeat(local);
  }

  protected throwableProps() {
    return TableData2.getProps();
  }

  protected throwOwned(propId: number, param: string): void {
    tableController2.reqUserPropInfo(propId, 1, param);
  }

  protected throwPaid(propId: number, serverSeat: number): void {
    gameController2.sendReqUsePropNew(propId, serverSeat);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    playerInfoNewLayer_42092: PlayerInfoNewLayer;
  }
}
