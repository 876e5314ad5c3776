import { Button, Component, component, fields, Label, Node, Sprite } from '#engine';
import { showNote, USED } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { sells } from '#lobby/base/offer/index';
import { lobbyPropController, type Prop } from '#lobby/base/props/index';
import { getPropEndTimeStr } from '#lobby/base/props/lasting';
import { askForShop, StoreConfig } from '#lobby/base/purchase/index';
import type { Product } from '#platform/payment/product';
import { offerBubble } from './bubblePurchase';
import { dressOf, indexInUse, ownedUntil } from './kinds';
import { daysOf } from './terms';

const wear = ({ id }: Prop): void => lobbyPropController.reqDress(id, id, 1);

/** Shows the chosen bubble, and puts it on or sells it. */
@component('BubblePanel')
export class BubblePanel extends fields(Component, {
  ZW_Tips_Icon: Sprite,
  ZW_Tips_Label_Name: Label,
  ZW_Tips_Label_des: Label,
  ZW_Tips_Btn_use: Button,
  ZW_Tips_Sprite_use: Node,
}) {
  /** Its place in the shop's list. */
  chosen = 0;
  private goods: Product[] = [];
  private awaitsUse = false;
  /** The last that he has tapped to use or to buy. */
  private wanted?: Prop;

  /** `changed` is called when the prices have come. */
  begin(changed: () => void): void {
    lobbyPropController.follow(this, {
      DressPropInfo: () => this.onDress(),
      UserPropInfoMsg: () => {
        this.awaitsUse = false;
      },
    });
    askForShop(this, StoreConfig.lobbyTipsShop, goods => {
      this.goods = goods;
      changed();
    });
  }

  goodsOf({ propid }: Prop): Product | undefined {
    return this.goods.find(({ id }) => Number(id) === propid);
  }

  draw(): void {
    const { bubble, ZW_Tips_Btn_use: button } = this;
    const goods = this.goodsOf(bubble);
    const end = ownedUntil(bubble);
    const isInUse = !!end && this.chosen === indexInUse('qipao');
    const price = goods ? goods.parprice / 10 : bubble.price;
    this.ZW_Tips_Icon.src = `hall:${bubble.picLeft}`;
    this.ZW_Tips_Label_Name.text = bubble.name + (end ? `(${getPropEndTimeStr(end)})` : daysOf(goods));
    this.ZW_Tips_Label_des.text = bubble.desc ?? '';
    this.ZW_Tips_Sprite_use.active = !end;
    button.interactable = !isInUse;
    sells(button.node, goods);
    button.node.getComponentInChildren(Label)!.text = isInUse ? '使用中' : end ? '使用' : String(price);
  }

  onBtnTipsBuy(): void {
    playClick();
    const { bubble } = this;
    const goods = this.goodsOf(bubble);
    this.wanted = bubble;
    if (ownedUntil(bubble)) {
      // A free bubble is on before the call returns.
      this.awaitsUse = true;
      wear(bubble);
    } else if (goods)
      offerBubble(bubble, goods, () => {
        showNote('兑换成功', 3);
        if (this.isValid && this.wanted === bubble) wear(bubble);
      });
  }

  private get bubble(): Prop {
    const bubbles = dressOf('qipao');
    return bubbles[this.chosen] ?? bubbles[0];
  }

  private onDress(): void {
    if (this.awaitsUse) showNote(USED);
    this.awaitsUse = false;
  }
}
