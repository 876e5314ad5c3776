import { Component, component } from '#engine';
import { Hall } from '#framework/hall';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import type { Hearing } from '#framework/uibus/views';
import type { ChangeTableCallback } from '#games/common/model/link/FrameChannel';
import { tell, ui } from '../../model/bus';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import { tableController2 } from '../../model/controllers/tableController2';
import { showFarewell } from '../../model/presenter/leaving';
import { TableData2 } from '../../model/table/TableData2';
import type { RoomAdviceToCome } from '../../model/viewsToCome';
import { checkSrToStart } from './standing';

const FAREWELLS = {
  tooPoor: '您的金币不足，无法在本房间继续游戏。',
  tooRich: '您的金币已超过本房间上限，请前往更高级的房间。',
};

/** Answers every wish for a next hand: at this table, at another, or not in this room. */
@activeUIEmit
@component('DownUpLayer_42092')
export class DownUpLayer extends Component {
  hears() {
    return {
      checkContinueGame: (isDirect = false, onChanged?: ChangeTableCallback, wantsChange = false): void =>
        this.checkContinueGame(isDirect, onChanged, wantsChange),
    };
  }

  private checkContinueGame(isDirect: boolean, onChanged?: ChangeTableCallback, wantsChange = false): void {
    if (TableData2.isFupanMode()) return;
    if (isDirect || TableData2.getIsBoxMode()) return tableController2.sendReady();
    const standing = checkSrToStart();
    if (standing !== 'fits') showFarewell(FAREWELLS[standing]);
    else if (wantsChange || !TableData2.getPlayerByLocalSeat(OWN_LOCAL_SEAT)) this.changeTable(onChanged);
    else tableController2.sendReady();
  }

  private changeTable(onChanged?: ChangeTableCallback): void {
    tableController2.sendChangeTable((isDone, text) => {
      if (!isDone) tell('btnLayer', 'showBtn', true);
      onChanged?.(isDone, text);
    });
    tell('resultLayer', 'setActive', false);
    tell('btnLayer', 'clearLocalData');
    tell('btnLayer', 'showBtn', false);
    if (Hall.roomController.checkMatchRoom()) ui.async().ui('matchLayer').show().callFun('onShow');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    downUpLayer_42092: Hearing<ReturnType<DownUpLayer['hears']> & RoomAdviceToCome>;
  }
}
