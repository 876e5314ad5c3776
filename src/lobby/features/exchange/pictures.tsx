/*
 * Supplies the pictures of the exchange screens: texture paths in the lobby's bundle, an icon for
 * a currency id, and a node that loads the picture of a product by itself once it comes up.
 */
import { Component, component, type NodeProps, part, Sprite } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { art } from '#kit';
import { FitInside } from '#kit/fitInside';
import { COUPON, FUKA } from './model/product';

export const exchangeArt = (name: string): string => `hall:res/texture/exchange/${name}`;

/**
 * A currency without an entry yields undefined, so callers test the icon before they draw it.
 */
export const currencyIcons: Readonly<Partial<Record<number, string>>> = {
  [COUPON]: art('icon-ticket'),
  [FUKA]: exchangeArt('icon-fuka'),
};

@component('ProductPictureLoader')
class ProductPictureLoader extends Component {
  url = '';

  /**
   * Runs once in the life of the component, so a later change of `url` loads nothing new; callers
   * build a fresh node instead.
   */
  override onLoad(): void {
    loadRemoteImage(this.getComponent(Sprite), this.url, 'hall', true);
  }
}

/** `url` is a web address or a path in the lobby's bundle. The picture fits itself into `size`. */
export const ProductPicture = ({ url, ...props }: NodeProps & { url: string }) => (
  <node name="item_icon" {...props}>
    <Sprite with={[part(FitInside), part(ProductPictureLoader, { url })]} />
  </node>
);
