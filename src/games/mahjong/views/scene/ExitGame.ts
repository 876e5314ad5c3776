import { component } from '#engine';
import { Hall } from '#framework/hall';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showQuestion } from '#games/common/model/boxes';
import {
  askToEscape,
  leaveAtOnce,
  PLAYER_LEAVE_TYPE,
  refuseToLeave,
  TableExit,
} from '#games/common/model/scene/TableExit';
import { tell } from '../../model/bus';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import { gameController2 } from '../../model/controllers/gameController2';
import { tableController2 } from '../../model/controllers/tableController2';
import { TableData2 } from '../../model/table/TableData2';
import { isHandRunning } from '../../model/tiles/Constants';

const { kForceLeave } = PLAYER_LEAVE_TYPE;

/** Turns every wish to leave the mahjong table into the right question and request. */
@activeUIEmit
@component('ExitGame_42092')
export class ExitGame extends TableExit {
  protected onClose(): void {
    const askToDismiss = () => {
      gameController2.sendReqDismiss();
      this.awaitAnswer();
    };
    const self = TableData2.getSelf();
    const isPrivate = TableData2.getIsBoxMode();
    if (!isHandRunning(TableData2.getGameStep())) {
      if (isPrivate) askToDismiss();
      else this.leaveGame();
    } else if (!self || self.isLooker) this.leaveGame();
    else if (isPrivate && TableData2.getCanEscape()) {
      // It may be the vote's: without its question he could only be silent, which counts as a yes.
      if (pfbm.isShow('messageBox2')) return;
      showQuestion('如果您退出游戏，游戏对局会直接结束，是否确认退出？', {
        ok: askToDismiss,
        isCostly: true,
      });
    } else this.onCloseInHand();
  }

  protected onCloseInHand(): void {
    if (TableData2.getCanEscape()) askToEscape(() => this.leaveGame(kForceLeave));
    else refuseToLeave();
  }

  protected askToLeave(type: number): void {
    const { roomController } = Hall;
    if (TableData2.getIsBoxMode()) leaveAtOnce();
    else if (roomController.checkMatchRoom()) roomController.leaveTable(type);
    else if (TableData2.getPlayerByLocalSeat(OWN_LOCAL_SEAT)) tableController2.sendPlayerLeave(type);
    else roomController.leaveRoom();
  }

  protected leaveForced(): void {
    tell('tpmj', 'backHall', kForceLeave);
  }

  protected toLobby(): void {
    tell('tpmj', 'forceBackHall');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    exitGame_42092: ExitGame;
  }
}
