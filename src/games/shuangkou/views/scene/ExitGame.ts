import { component } from '#engine';
import { Hall } from '#framework/hall';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import {
  askToEscape,
  leaveAtOnce,
  PLAYER_LEAVE_TYPE,
  refuseToLeave,
  TableExit,
} from '#games/common/model/scene/TableExit';
import { connect } from '#net/connection/Connect';
import { tell } from '../../model/bus';
import { isLineUp } from '../../model/controllers/currentRoom';
import { gameAnalyticsController } from '../../model/controllers/gameAnalyticsController';
import { gameController } from '../../model/controllers/gameController';
import { TableData } from '../../model/table/TableData';

/** Seconds after which the room is left even though the server has said nothing. */
const PATIENCE = 5;

@activeUIEmit
@component('ExitGame_42038')
export class ExitGame extends TableExit {
  protected onClose(): void {
    // A player who has been removed has no say in the room any more, and just goes.
    if (TableData.isBoxMode() && TableData.getSelf().isVaildPlayer()) gameController.reqDismiss();
    else if (TableData.isSelfPlaying()) this.onCloseInHand();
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
    // A second tap doesn't put off what the first one has begun.
    if (!roomController.getIsChangeRoom()) this.scheduleOnce(() => this.leaveRoom(), PATIENCE);
  }

  protected leaveForced(): void {
    leaveAtOnce();
  }

  protected toLobby(): void {
    tell('vqsq', 'forceBackHall');
  }

  private leaveRoom(): void {
    const { roomController } = Hall;
    if (roomController.getLeaveTableFail()) return console.log('the table has not let the player go');
    if (!connect.socket?.isLoggedIn)
      return console.log('the table has not heard that the player wishes to go');
    roomController.leaveRoom();
    roomController.quitRoom();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    exitGame_42038: ExitGame;
  }
}
