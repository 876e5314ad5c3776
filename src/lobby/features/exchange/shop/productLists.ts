import { Component, component, fields, Node, type Toggle, type Touch } from '#engine';
import { playClick } from '#lobby/base/data/soundConfig';
import { StoreShelves } from '#lobby/base/offer/index';
import { lobbyPropController } from '#lobby/base/props/index';
import { awaitReply } from '../awaitReply';
import {
  type Catalogue,
  type Category,
  categories,
  categoriesIn,
  idsIn,
  type KnownProducts,
  mayBeAffordable,
  productsIn,
  Tab,
} from '../model/categories';
import { balanceOf, exchangeLink } from '../model/link';
import { COUPON } from '../model/product';
import { PillsView } from './Pills';
import { ROW, showTiles } from './ProductTile';
import { tileFace } from './tileFace';

const hasSubTabs = (tab: number): boolean => tab === Tab.welfare || tab === Tab.goods;

/** The goods of the chosen tab, under its sub-tabs where it has some. */
@component('ExchangeProductLists')
export class ProductLists extends fields(Component, {
  subTabBar: Node,
  subTabs: PillsView,
  Button_EnoughBox: Node,
  smallList: StoreShelves,
  largeList: StoreShelves,
  Sprite_ExchangeContent_NoMsg: Node,
  /** Stands where no goods do. */
  scenery: Node,
}) {
  dimsWait = true;
  catalogue: Catalogue = { nTreasureID: [], nIDType: [] };
  known: KnownProducts = {};
  private category?: Category;
  private requested: number[] = [];
  private onlyAffordable = false;

  private get list(): StoreShelves {
    return this.subTabBar.active ? this.smallList : this.largeList;
  }

  /** What he has just redeemed may have taken the coupons for the rest. */
  override onLoad(): void {
    lobbyPropController.follow(this, { NormalPropInfo: () => this.onlyAffordable && this.draw() });
  }

  showTab(tab: number): void {
    const offered = categoriesIn(this.catalogue).filter(category => category.tab === tab);
    this.smallList.node.active = this.largeList.node.active = false;
    this.subTabBar.active = hasSubTabs(tab);
    this.Button_EnoughBox.active = tab === Tab.welfare;
    this.subTabs.offer(i => offered.includes(categories[i]));
    this.select(offered[0]);
  }

  onBtnSubTab(_touch: Touch, index: number): void {
    playClick();
    this.select(categories[index]);
  }

  onBtnEnoughBox({ isChecked }: Toggle): void {
    playClick();
    this.onlyAffordable = isChecked;
    this.request();
  }

  request(): void {
    const { category } = this;
    const nID = category ? idsIn(category, this.catalogue, id => this.isWanted(id)) : [];
    this.requested = nID;
    if (!nID.length) return this.draw();
    exchangeLink.ReqExchangeInfo({ nID, nSize: nID.length });
    awaitReply(this.dimsWait);
  }

  draw(): void {
    const { category, list } = this;
    const ids = this.requested.filter(id => this.isWanted(id));
    const faces = category
      ? productsIn(category, ids, this.known).map(product => tileFace(product, category))
      : [];
    this.Sprite_ExchangeContent_NoMsg.active = !faces.length;
    list.node.active = faces.length > 0;
    this.scenery.active = faces.length <= ROW;
    showTiles(list, faces);
  }

  private isWanted(id: number): boolean {
    const takesAll = !this.onlyAffordable || this.category?.tab !== Tab.welfare;
    return takesAll || mayBeAffordable(this.known[id], balanceOf(COUPON));
  }

  private select(category: Category | undefined): void {
    this.category = category;
    if (category) this.subTabs.mark(categories.indexOf(category));
    this.request();
  }
}
