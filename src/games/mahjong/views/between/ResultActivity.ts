import { component } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { ResultActivity as Shared } from '#games/common/views/between/index';
import { mahjongSide } from './side';

@activeUIEmit
@component('ResultActivity_42092')
export class ResultActivity extends Shared {
  protected get side() {
    return mahjongSide;
  }

  protected override isClockCovered(): boolean {
    return super.isClockCovered() || pfbm.isShow('resultLayer');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    resultActivity_42092: ResultActivity;
  }
}
