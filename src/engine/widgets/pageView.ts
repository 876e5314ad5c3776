import { clamp } from '../clamp';
import { component } from '../component';
import { instantiate } from '../instantiate';
import type { Node } from '../node';
import { settleLater } from '../settle';
import { callHandler, type Handler } from './handler';
import { placeCorner } from './placing';
import type { Axis } from './scrollMotion';
import { ScrollView } from './scrollView';

/** A finger that is faster than this turns the page, however short its way was. */
const FLICK = 200;
/** Opacity of the dots of the other pages. */
const DIMMED = 100;

/**
 * Shows the content's children as pages, each as large as the view; hidden ones are left out. The node emits
 * "page-turning" whenever another page has come into view, by finger or by code.
 */
@component('PageView')
export class PageView extends ScrollView {
  override horizontal = true;
  override vertical = false;
  /** Receives the page view and `data` when the page has turned. */
  onTurn: Handler = '';
  /** Name of a node below with one child for each page; its first child is copied as needed. */
  dots = '';
  private current = 0;
  private announced = 0;

  getPages(): Node[] {
    return this.content.children.filter(page => page.isValid);
  }

  /** While a page turns, the one that is coming. */
  getCurrentPageIndex(): number {
    return this.current;
  }

  addPage(page: Node): void {
    this.content.addChild(page);
    this.refit();
  }

  removeAllPages(): void {
    for (const page of this.getPages()) page.destroy();
    this.refit();
  }

  /** An index without a page that is shown changes nothing. */
  scrollToPage(index: number, seconds = 0.3): void {
    const place = this.shownPages().indexOf(this.getPages()[index]);
    if (place < 0) return;
    this.current = index;
    if (this.life.loaded) this.goTo(place, seconds);
  }

  override onLoad(): void {
    for (const event of ['child-added', 'child-removed', 'child-changed']) {
      this.content.on(event, this.pagesChanged, this);
    }
    super.onLoad();
  }

  private pagesChanged(): void {
    settleLater(this);
  }

  settle(): void {
    this.refit();
  }

  /** Gives the pages their size and place; the current one stays in view. */
  protected override refit(): void {
    const pages = this.shownPages();
    const { width, height } = this.view;
    const stepX = this.horizontal ? width : 0;
    const stepY = this.horizontal ? 0 : height;
    const steps = Math.max(0, pages.length - 1);
    this.content.setSize(width + steps * stepX, height + steps * stepY);
    pages.forEach((page, i) => {
      page.setSize(width, height);
      placeCorner(page, i * stepX, i * stepY);
    });
    this.showDots();
    if (this.isScrolling()) return;
    if (!this.getPages()[this.current]?.active) this.current = this.indexAt(Math.min(this.current, steps));
    this.goTo(Math.max(0, pages.indexOf(this.getPages()[this.current])), 0);
  }

  protected override onArriving(): void {
    const { x, y } = this.measured();
    const offset = this.horizontal ? x.offset : y.offset;
    this.current = this.indexAt(Math.round(offset / this.length));
    if (this.current === this.announced) return;
    this.announced = this.current;
    this.showDots();
    this.node.emit('page-turning', this);
    callHandler(this.node, this.onTurn, this, this.data);
  }

  protected override homeFor({ offset, velocity }: Axis): number {
    const place = offset / this.length;
    if (velocity > FLICK) return this.turnTo(Math.floor(place) + 1);
    if (velocity < -FLICK) return this.turnTo(Math.ceil(place) - 1);
    return this.turnTo(Math.round(place));
  }

  /** However far the wheel turns, it is one page at a time. */
  protected override wheelHome({ home, offset }: Axis, way: number): number {
    return home ?? this.turnTo(Math.round(offset / this.length) + Math.sign(way));
  }

  private turnTo(place: number): number {
    const last = this.shownPages().length - 1;
    const within = clamp(place, 0, last);
    this.current = this.indexAt(within);
    return within * this.length;
  }

  private goTo(place: number, seconds: number): void {
    const offset = place * this.length;
    this.scrollToOffset(this.horizontal ? { x: offset } : { y: offset }, seconds);
  }

  private get length(): number {
    return (this.horizontal ? this.view.width : this.view.height) || 1;
  }

  private shownPages(): Node[] {
    return this.getPages().filter(page => page.active);
  }

  private indexAt(place: number): number {
    return Math.max(0, this.getPages().indexOf(this.shownPages()[place]));
  }

  private showDots(): void {
    const dots = this.dots ? this.node.find(this.dots) : null;
    if (!dots?.children.length) return;
    const pages = this.shownPages();
    while (dots.children.length < pages.length) dots.addChild(instantiate(dots.children[0]));
    const current = this.getPages()[this.current];
    dots.children.forEach((dot, i) => {
      dot.active = pages.length > 1 && i < pages.length;
      dot.opacity = pages[i] === current ? 255 : DIMMED;
    });
  }
}
