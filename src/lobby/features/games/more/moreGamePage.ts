import { component, type Touch } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { playClick } from '#lobby/base/data/soundConfig';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { GameStrip } from './gameStrip';
import { openMoreGameList } from './openMoreGameList';

/** Height of an entry that stands alone, beside the lower row of tiles. */
const LOW = 70;

/** The first games that have no tile, and the way to all of them. */
@activeUIEmit
@component('moreGamePage')
export class moreGamePage extends GameStrip {
  override initData(gameIds: (number | string)[]): void {
    super.initData(gameIds);
    if (gameIds.length === 1) for (const entry of this.layout.children) entry.height = LOW;
  }

  onBtnMore(touch: Touch | null): void {
    if (touch) playClick();
    openMoreGameList();
    reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_MORE_GAME, '点击更多按钮');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    moreGamePage: moreGamePage;
  }
}
