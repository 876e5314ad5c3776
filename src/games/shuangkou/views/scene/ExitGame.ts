import { component } from '#engine';
import { CefUtil } from '#framework/bridges/cefUtil';
import { Hall } from '#framework/hall';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import {
  askToEscape,
  leaveAtOnce,
  PLAYER_LEAVE_TYPE,
  refuseToLeave,
  TableExit,
} from '#games/common/model/scene/TableExit';
import { tell } from '../../model/bus';
import { isLineUp } from '../../model/controllers/currentRoom';
import { gameAnalyticsController } from '../../model/controllers/gameAnalyticsController';
import { gameController } from '../../model/controllers/gameController';
import { TableData } from '../../model/table/TableData';

@activeUIEmit
@component('ExitGame_42038')
export class ExitGame extends TableExit {
  protected onClose(): void {
    // A player who has been removed has no say in the room any more, and just goes.
    if (TableData.isBoxMode() && TableData.getSelf().isVaildPlayer()) {
      gameController.reqDismiss();
      this.awaitAnswer();
    } else if (TableData.isSelfPlaying()) this.onCloseInHand();
    else this.leaveGame();
  }

  protected onCloseInHand(): void {
    if (TableData.getCanEscape()) askToEscape(() => this.leaveGame(PLAYER_LEAVE_TYPE.kForceLeave));
    else refuseToLeave(gameAnalyticsController.sendBackGameBtnEvent);
  }

  protected askToLeave(type: number): void {
    const { roomController } = Hall;
    if (TableData.isBoxMode()) leaveAtOnce();
    else if (isLineUp()) roomController.leaveTable(type);
    else leaveAtOnce(type);
  }

  protected leaveForced(): void {
    leaveAtOnce();
    CefUtil.closeCef();
  }

  protected toLobby(): void {
    tell('vqsq', 'forceBackHall');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    exitGame_42038: ExitGame;
  }
}
