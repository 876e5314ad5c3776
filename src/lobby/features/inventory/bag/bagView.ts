/*
 * Runs the bag's screen: which tab is open, what is chosen there and which dots are lit. `openTab`
 * switches the panels, then either hands over to the role panel or looks for a first choice and
 * passes it to `select`, where a tap on a tile ends too. `select` builds the things anew, draws
 * the shelf and fills the details. A subclass must supply `isSkin`, and `asked` is only read here.
 */
import { fields, Node, Toggle } from '#engine';
import { adpaterWechatNodeScale } from '#framework/util/menuButton';
import { baseUI } from '#framework/views/baseUI';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyPropController, PropConfig } from '#lobby/base/props/index';
import { UserData } from '#session/userData';
import { hasTab, TABS, type Tab } from './bagConfig';
import { markedOn, updataRedPoint } from './bagNews';
import { BagRolePanel } from './bagRolePanel';
import { BagDetailPanel } from './detailPanel';
import { detailOf, hasDetails } from './details';
import { wornBubble, wornCardBack, wornIn } from './holdings';
import { BagShelf } from './shelf';
import { reportTab } from './tabReports';
import { type ShelfTab, thingsOn } from './things';

/** The panel's width beside the details, and where a tab has none. */
export const BOARD = 912;
const WIDE_BOARD = 1286;

/** The bag's tabs, and the thing that is chosen on each. What can be done with it is `Bag`'s. */
export abstract class BagView extends fields(baseUI, {
  UI_MAIN_LAYER: Node,
  leftBtnList: Node,
  board: Node,
  contents: Node,
  rolePanel: BagRolePanel,
  detail: BagDetailPanel,
  ZW_TXT_PROP_NO: Node,
}) {
  protected abstract readonly isSkin: boolean;
  protected showLayer: Tab = 'Role';
  /** The dress that he has asked for on this tab since the last prop record. */
  protected asked: Partial<Record<Tab, number>> = {};
  /**
   * Lets a tab with details come back to its earlier choice when it is opened again, by way of
   * `wishesOn`.
   */
  private readonly chosen: Partial<Record<Tab, number>> = {};

  override onLoad(): void {
    super.onLoad();
    adpaterWechatNodeScale(this.UI_MAIN_LAYER);
    for (const tab of TABS) this.tabButton(tab).active = hasTab(tab, this.isSkin);
  }

  override onEnable(): void {
    super.onEnable();
    this.openTab('Role');
  }

  override hears() {
    return { updateRedPoint: (id: number): void => this.updateRedPoint(id) };
  }

  onBtnLeft({ node }: Toggle): void {
    // The button nodes must be named after the tabs, since this test, the cast below and
    // `tabButton` all rely on it.
    if (node.name === this.showLayer) return;
    playClick();
    this.openTab(node.name as Tab);
  }

  onBtnSelect(_touch: unknown, id: number): void {
    playClick();
    this.select(id);
  }

  protected openTab(tab: Tab): void {
    this.showLayer = tab;
    this.tabButton(tab).getComponent(Toggle)!.isChecked = true;
    for (const content of this.contents.children) content.active = content.name === `ZW_${tab}_Content`;
    // The width also decides whether the details are seen. DaoJu has details, so it gets 912 and
    // shows them; BiZhi has none, so it gets 1286 and hides them.
    this.board.width = tab === 'Role' || !hasDetails(tab) ? WIDE_BOARD : BOARD;
    this.detail.node.parent!.active = this.board.width === BOARD;
    this.ZW_TXT_PROP_NO.active = false;
    if (tab === 'Role') this.rolePanel.setData();
    else this.select(this.firstChoice(tab));
    // Needed even after `select`, because `updateRedPoint` returns without drawing the dots when
    // the chosen thing is not new.
    this.showTabDots();
    reportTab(tab, this.isSkin);
  }

  /** Chooses a thing of the open tab, which then is no longer new. */
  protected select(id?: number): void {
    const tab = this.showLayer as ShelfTab;
    this.chosen[tab] = id;
    // Comes before `thingsOn`, which reads the marks for the dot of each tile.
    if (id !== undefined) this.updateRedPoint(id);
    const asked = this.asked[tab];
    const things = thingsOn(tab, { isSkin: this.isSkin, asked });
    // On a tab without details the tile in use is highlighted, whatever was tapped, so the
    // highlight moves only when the dress record does.
    const thing = things.find(({ prop, isInUse }) => (hasDetails(tab) ? prop.id === id : isInUse));
    this.contents.getChildByName(`ZW_${tab}_Content`)!.getComponent(BagShelf)!.show(things, thing?.prop.id);
    this.ZW_TXT_PROP_NO.active = tab === 'DaoJu' && !things.length;
    this.detail.node.active = !!thing;
    if (thing) this.detail.show(thing, detailOf(tab, thing.prop, asked));
  }

  private firstChoice(tab: ShelfTab): number | undefined {
    const things = thingsOn(tab, { isSkin: this.isSkin });
    // A background that is worn takes no tap, so it would stay new.
    if (!hasDetails(tab)) return things.find(({ isInUse }) => isInUse)?.prop.id;
    const ids = things.map(({ prop }) => prop.id);
    // A wish counts only while it is on the shelf. Wishes of undefined and 7 with ids 3 and 7 give
    // 7; with ids 3 and 5 they give 3. An empty shelf gives undefined.
    return this.wishesOn(tab).find(id => id !== undefined && ids.includes(id)) ?? ids[0];
  }

  private wishesOn(tab: ShelfTab): (number | undefined)[] {
    if (tab === 'CardBack') return [wornCardBack()];
    if (tab === 'Tips') return [wornBubble()];
    const worn = tab === 'ZhuangBan' && !this.isSkin ? wornIn(PropConfig.headKuangType) : undefined;
    return [worn, this.chosen[tab]];
  }

  private updateRedPoint(id: number): void {
    // Card faces that he does not own are listed with a dot as well, so touching one has to mark
    // it. On the other tabs only owned props can be new.
    const isShownAsNew = this.showLayer === 'CardBack' || UserData.getPropInfo(id);
    if (!isShownAsNew || markedOn(this.showLayer).includes(id)) return;
    lobbyPropController.reqTouchNewProp(id);
    this.showTabDots();
  }

  private showTabDots(): void {
    for (const tab of TABS) this.tabButton(tab).find('redPoint')!.active = updataRedPoint(tab, this.isSkin);
  }

  private tabButton(tab: Tab): Node {
    return this.leftBtnList.getChildByName(tab)!;
  }
}
