import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { ResultActivity as Shared } from '#games/common/views/between/index';
import { cardSide } from './side';

@activeUIEmit
@component('ResultActivity_42038')
export class ResultActivity extends Shared {
  protected get side() {
    return cardSide;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    resultActivity_42038: ResultActivity;
  }
}
