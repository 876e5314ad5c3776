import { type Sample, type Stage, sample } from '#gallery/sample';
import { DOUBLE_CARD } from '#games/common/model/payCards';
import { UserData } from '#session/userData';
import { EndType } from '../../../model/gameDefine';
import { GLProtocol } from '../../../model/messages/GLProtocol';
import { ResultFlag } from '../../../model/table/hand';
import type { ResultData } from '../../../model/table/ResultData';
import { table } from '../../../model/table/table';
import { countdown } from '../../between/countdown';
import { addBonuses, endHand } from '../result.fixture';
import { ResultLayerNew } from './ResultLayerNew';

interface Story {
  result?: Partial<ResultData>;
  more?(): void;
  tapped?: string;
}

const story = ({ result, more, tapped }: Story): Sample =>
  sample('42038/resultLayerNew', {
    before() {
      const undo = endHand(result);
      UserData.propInfo[DOUBLE_CARD] = { count: 3 };
      more?.();
      return undo;
    },
    async show({ view, pass, tap }: Stage) {
      view(ResultLayerNew).hears().showResult();
      if (!tapped) return;
      await pass(1500);
      await tap(tapped);
    },
    wait: tapped ? 100 : 1900,
  });

function flagSeats(): void {
  table.hand.resultFlag[2] = ResultFlag.wonBigWithSmall;
  table.hand.trustChastise[1] = 1;
  table.hand.trustPunishment = [0, -2550, 0, -2550];
}

function doubleBombs(): void {
  table.room.playerGameConfig = new GLProtocol.msgPlayerConfig({ bDoubleBomb: true });
}

export default story({ more: flagSeats });

export const loss = story({
  result: { sEndType: EndType.EndType_DanKou, sWinOrder: [2, 1, 0, 3], iScore: [-2000, 1675, -1350, 1675] },
  more() {
    table.hand.resultFlag[2] = ResultFlag.outOfGold;
    countdown.isOn = true;
  },
});

export const escaped = story({
  result: { sEndType: EndType.EndType_TaoPao, sEscapeSeat: 1, sWinOrder: [0, 0, 0, 0] },
  more: () => (table.hand.abnormalFlag = true),
});

export const everything = story({
  result: { iScore: [1_234_500, -86_400, 123_450, -1_271_550] },
  more() {
    flagSeats();
    addBonuses();
    doubleBombs();
    table.lasting.bAuditionRoom = true;
    table.lasting.auditionResult[0] = {
      bSignUp: true,
      nChangeScore: 12,
      nMatchScore: 80,
      nMatchExtraScore: 2,
    };
    table.lasting.usePayProp = [0, 1].map(seat => ({
      nUseNoPayProp: seat * 1500,
      nUseDoublePayProp: 20_000,
    }));
  },
});

export const multiplier = story({
  result: { iScore: [5020, -5100, 4200, -5100] },
  more() {
    doubleBombs();
    addBonuses();
  },
  tapped: 'btnIcon',
});
export const bonuses = story({ more: addBonuses, tapped: 'infoBtn' });
export const penalty = story({
  more() {
    flagSeats();
    table.hand.resultFlag = [];
  },
  tapped: 'flag',
});
