import { component, fields, Node, type Toggle, ToggleGroup, type Touch } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isDVSK } from '#framework/util/builds';
import { baseUI } from '#framework/views/baseUI';
import { playClick } from '#lobby/base/data/soundConfig';
import { StoreShelves } from '#lobby/base/offer/index';
import { lobbyPropController, type Prop } from '#lobby/base/props/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { BubblePanel } from './bubblePanel';
import { DRESS_CELL, type DressFace, DressTile } from './DressTile';
import { dressOf, indexInUse, ownedUntil, smallPicture, standingTo } from './kinds';
import { backgroundTerms, bubbleTerms } from './terms';

const tabs = {
  bizhi: { kind: 'beijin', event: TK_ID.ZW_TK_EVENT_BTN_LEFT_LOBBYBG, label: '商城页签-壁纸' },
  zhuobu: { kind: 'zhuobu', event: TK_ID.ZW_TK_EVENT_BTN_LEFT_GAMEBG, label: '商城页签-桌布' },
  tips: { kind: 'qipao', event: TK_ID.ZW_TK_EVENT_BTN_LEFT_TIPS, label: '商城页签-气泡' },
} as const;
type TabKey = keyof typeof tabs;

/** That edition has no wallpapers. */
function tabFor(wish: string): TabKey {
  if (wish === 'zhuobu' || wish === 'tips') return wish;
  return isDVSK() ? 'zhuobu' : 'bizhi';
}

/** The shop's page of wallpapers, table cloths and chat bubbles. */
@activeUIEmit
@component('Store_ZhuanBan_Bg')
export class Store_ZhuanBan_Bg extends fields(baseUI, {
  toggles: ToggleGroup,
  bizhi: Node,
  shelves: StoreShelves,
  bubblePanel: BubblePanel,
}) {
  private tab: TabKey = 'zhuobu';

  override start(): void {
    this.bizhi.active = !isDVSK();
    lobbyPropController.follow(this, { DressPropInfo: () => this.draw() });
    lobbyAwardController.follow(this, {
      respVipInfo: () => {
        this.draw();
        return false;
      },
    });
    this.bubblePanel.begin(() => this.draw());
  }

  onBtnZhuanBan(_: Touch | null | undefined, wish: string): void {
    this.tab = tabFor(wish);
    for (const toggle of this.toggles.toggles) if (toggle.node.name === this.tab) toggle.isChecked = true;
    this.bubblePanel.chosen = indexInUse('qipao');
    this.draw();
  }

  onToggle({ node, pressed }: Toggle): void {
    if (!pressed) return;
    playClick();
    this.onBtnZhuanBan(null, node.name);
    const { event, label } = tabs[this.tab];
    reportEvent(event, label);
  }

  onBtnBuyProduct(_: Touch | null, index: number): void {
    const kind = this.tab === 'bizhi' ? 'beijin' : 'zhuobu';
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_BUY, '点击商城购买', { buy: `${kind}_${index}` });
    openFeature('StoreSceneBgLayer').callFun('initData', kind, index);
  }

  onBtnChooseTips(_: Touch | null, index: number): void {
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_TIPS, '点击气泡切换', { buy: `qipao_${index}` });
    this.bubblePanel.chosen = index;
    this.draw();
  }

  private draw(): void {
    const { bubblePanel, shelves } = this;
    const { kind } = tabs[this.tab];
    const used = indexInUse(kind);
    const faces = dressOf(kind).map(
      (prop, index): DressFace => ({
        kind,
        index,
        name: prop.name,
        isInUse: index === used,
        ...this.lookOf(prop),
      }),
    );
    const isChosen = ({ index }: DressFace) => kind === 'qipao' && index === bubblePanel.chosen;
    shelves.show(faces, DRESS_CELL, face => <DressTile face={face} isChosen={isChosen(face)} />);
    bubblePanel.node.active = kind === 'qipao';
    if (kind !== 'qipao') return;
    bubblePanel.draw();
    for (const face of faces)
      shelves.node.find(`qipao_${face.index}`)!.find('item_selected')!.active = isChosen(face);
  }

  private lookOf(prop: Prop) {
    if (this.tab !== 'tips')
      return { picture: smallPicture(prop), ...backgroundTerms(prop, standingTo(prop)) };
    const goods = this.bubblePanel.goodsOf(prop);
    return { picture: `hall:${prop.picLeft}`, ...bubbleTerms(prop, ownedUntil(prop), goods) };
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    store_ZhuanBan_Bg: Store_ZhuanBan_Bg;
  }
}
