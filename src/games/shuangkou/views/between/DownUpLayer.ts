import { Component, component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showNotice } from '#games/common/model/boxes';
import { tell } from '../../model/bus';
import { isBoxMode, isLineUp } from '../../model/controllers/currentRoom';
import { tableController } from '../../model/controllers/tableController';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';

const leave = (): void => tell('exitGame', 'btnExit', true);

function findTable(): void {
  tell('matchLayer', 'showUI');
  tell('buttonLayer', 'changeTable');
  tell('playerPanel', 'updateMatchPlayer', OWN_SEAT);
}

/** Decides where "continue" leads: to the next hand, to another table, or out of the room. */
@activeUIEmit
@component('DownUpLayer_42038')
export class DownUpLayer extends Component {
  /** Why the room has no more hands for the player. */
  private refusal = '';

  hears() {
    return {
      checkContinueGame: (atOnce = false): void => this.goOn(atOnce),
      checkEndGame: (kind: number): void => {
        this.refusal =
          kind < 0 ? '您的金币不足，无法继续在本房间游戏' : '您的金币已超过本房间上限，请前往更高级的房间';
      },
    };
  }

  private goOn(atOnce: boolean): void {
    if (atOnce || isBoxMode() || TableData.getSelf().isVaildPlayer()) {
      this.refusal = '';
      tableController.sendReady();
    } else if (this.refusal) showNotice(this.refusal, { ok: leave, cancel: leave });
    else if (isLineUp()) findTable();
    else leave();
  }
}
