import { Component, calls, component, fields, Mask, type NodeProps, PageView, part, Sprite } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { Row, withTap } from '#kit';
import type { Ad } from './ads';
import type { Store_TeHui_Bg } from './storeTeHuiBg';

const SIZE: [number, number] = [700, 320];
const PERIOD = 5;
const TURN_SECONDS = 0.5;

/** Banners that take turns. */
@component('BannerCarousel')
export class BannerCarousel extends fields(Component, { ZW_TeHui_PageView: PageView }) {
  ads: Ad[] = [];
  /** Each filling begins one page further. */
  private nextStart = 0;

  show(ads: Ad[]): void {
    const pages = this.ZW_TeHui_PageView;
    this.ads = ads;
    pages.removeAllPages();
    for (const [index, { imgurl }] of ads.entries()) {
      const tap = withTap(
        { on: calls<Store_TeHui_Bg>('onBtnBanner'), data: index },
        { name: `Banner${index}`, size: SIZE },
      );
      const page = (<Sprite {...tap} />).build();
      pages.addPage(page);
      loadRemoteImage(page.getComponent(Sprite), imgurl, 'hall');
    }
    if (this.nextStart >= ads.length) this.nextStart = 0;
    pages.scrollToPage(this.nextStart++, 0);
    this.onTouchBgPageView();
  }

  /** A banner that has just come stays for its full time. */
  onTouchBgPageView(): void {
    this.unschedule(this.turn);
    this.schedule(this.turn, PERIOD);
  }

  private turn(): void {
    const pages = this.ZW_TeHui_PageView;
    if (this.ads.length > 1 && !pages.isScrolling())
      pages.scrollToPage((pages.getCurrentPageIndex() + 1) % this.ads.length, TURN_SECONDS);
  }
}

export const Carousel = (props: NodeProps) => (
  <node name="carousel" component={BannerCarousel} {...props}>
    <PageView
      name="ZW_TeHui_PageView"
      size={SIZE}
      onTurn={calls<BannerCarousel>('onTouchBgPageView')}
      dots="dots"
      with={[part(Mask)]}
    >
      <node name="content" size={SIZE} />
      <Row name="dots" spacing={10} anchor={[0, 0.5]} at={[-308, -110]}>
        <Sprite src="hall:res/texture/specials/dot" />
      </Row>
    </PageView>
  </node>
);
