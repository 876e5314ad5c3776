import { component, fields, Label, Sprite } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import type { GoOn } from '../grid/gameButton';
import { StripEntry } from './stripEntry';

/** Opacity of the picture below a running download. */
const DIMMED = 178;

/** One of the first games that have no tile. */
@activeUIEmit(true)
@component('moreGameItem')
export class moreGameItem extends fields(StripEntry, { icon: Sprite, caption: Label }) {
  protected showGame(): void {
    this.caption.text = GameInfoList[this.gameid]?.name ?? '';
    loadRemoteImage(this.icon, `res/texture/gameIcon/img_more_game_btn_${this.gameid}`, 'hall');
  }

  override onEnterGameBtn(button?: unknown, goOn?: GoOn): void {
    const name = GameInfoList[this.gameid]?.name || this.gameid;
    analyticsController.trackThinkDataInfo(THINKDATA_ANALYTICS_CONFIG.CLICK_HALLGAME_CLICK, {
      game_name: `侧边栏${name}`,
    });
    super.onEnterGameBtn(button, goOn);
  }

  override initProgressUI(): void {
    super.initProgressUI();
    this.icon.node.opacity = DIMMED;
  }

  override closeProgressUI(): void {
    super.closeProgressUI();
    this.icon.node.opacity = 255;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    moreGameItem: moreGameItem;
  }
}
