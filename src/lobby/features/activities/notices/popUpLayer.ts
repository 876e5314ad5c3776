import { component, fields, Sprite } from '#engine';
import { Closable } from '#framework/views/closable';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { activityController } from './activityController';
import { showAdPicture } from './adPicture';
import type { ServerAd } from './ads';

/** The lobby's ad. */
@component('PopUpLayer')
export class PopUpLayer extends fields(Closable, { pic: Sprite }) {
  override start(): void {
    const picture = this.ad?.imgurl;
    if (picture) showAdPicture(this.pic, picture, () => this.close());
    else this.close();
  }

  onBtnPic(): void {
    playClick();
    if (this.ad && lobbyToolUtil.jumpOtherLayer(this.ad.cmddata)) this.close();
  }

  private get ad(): ServerAd | undefined {
    return activityController.getActivityHttpInfo('popInfo')[0];
  }
}
