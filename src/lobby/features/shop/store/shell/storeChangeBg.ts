import { Component, component, Sprite } from '#engine';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { shopArt } from '#lobby/base/offer/shopArt';

const pictures: Record<number, string | undefined> = {
  [BaoTiLeiXingID.TPMJ]: 'bg-shop-lake',
  [BaoTiLeiXingID.DVSK]: 'bg-shop',
};

/** Gives each edition's shop a background of its own. */
@component('StoreChangeBg_commonSkin')
export class StoreChangeBg extends Component {
  override onLoad(): void {
    this.node.getComponentInChildren(Sprite)!.src = shopArt(pictures[GameConfig.skinId] ?? 'bg-shop-pine');
  }
}
