import {
  Button,
  Component,
  fields,
  instantiate,
  Label,
  Node,
  type Point,
  Sprite,
  tween,
  visible,
} from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { Hall } from '#framework/hall';
import { knowsBag } from '#games/common/model/bag';
import { HeadView } from '../head/HeadView';
import { PressGuard } from '../PressGuard';
import { type DetailedPlayer, placeBeside, throwParam, winRateText } from './details';

interface ThrowableProp {
  id: number;
  pic?: string;
  price?: number;
  /** How many the player has in his bag. */
  count: number;
}

const PAUSE_MS = 1000;

/** The popup of a seat's player, with the props that can be thrown at him. Seats are local ones. */
export abstract class PlayerDetail extends fields(Component, {
  panel: Node,
  headImage: HeadView,
  nickName: Label,
  textLevel: Label,
  textCharm: Label,
  textGold: Label,
  textWinRate: Label,
  textWinCount: Label,
  textLoseCount: Label,
  textEqualCount: Label,
  propsNode: Node,
  propContent: Node,
  propsItem: Node,
}) {
  private localSeat = 0;
  private readonly throwGuard = new PressGuard(PAUSE_MS);

  protected abstract playerAt(seat: number): DetailedPlayer | undefined;
  protected abstract throwableProps(): readonly ThrowableProp[];
  protected abstract throwOwned(propId: number, param: string): void;
  /** The server takes the price in gold. */
  protected abstract throwPaid(propId: number, serverSeat: number): void;

  onCloseCB(): void {
    this.node.active = false;
  }

  onProp(_touch: unknown, { propId, wasOwned }: { propId: number; wasOwned: boolean }): void {
    if (!this.throwGuard.accepts()) return;
    // He may have left while the popup was open.
    const target = this.playerAt(this.localSeat);
    const prop = this.throwableProps().find(({ id }) => id === propId);
    // The last one was on its way when the popup opened: the next costs gold.
    if (wasOwned && !prop?.count) return this.showProps();
    if (target && prop?.count) this.throwOwned(propId, throwParam(propId, target));
    else if (target && prop) this.throwPaid(propId, target.sitorder);
    this.onCloseCB();
  }

  protected showPlayer(seat: number, player: DetailedPlayer, head: Point, exp = player.exp): void {
    this.localSeat = seat;
    this.nickName.text = player.shortName;
    this.textLevel.text = `${Hall.LevelConfig.getJyLevelByJy(exp)}级`;
    this.textGold.text = player.gameMoney;
    this.textCharm.text = player.charm;
    this.textWinCount.text = player.win;
    this.textLoseCount.text = player.lose;
    this.textEqualCount.text = player.draw;
    this.textWinRate.text = winRateText(player);
    this.showProps();
    Object.assign(this.panel, placeBeside(head, this.panel, visible), { scale: 0.9 });
    tween(this.panel).to(0.16, { scale: 1 }, 'cubicOut').start();
  }

  private showProps(): void {
    // Unless it is known what he has, he would pay for what lies in his bag.
    const props = knowsBag() ? this.throwableProps() : [];
    this.propsNode.active = props.length > 0;
    props.forEach(({ id, pic, price = 0, count }, i) => {
      const item = this.propContent.children[i] ?? this.addItem();
      item.getComponent(Button)!.data = { propId: id, wasOwned: count > 0 };
      item.find('sprCostIcon')!.active = !count;
      item.getComponentInChildren(Label)!.text = count ? `拥有${count}` : price;
      loadRemoteImage(item.find('sprPropIcon')!.getComponent(Sprite), pic, 'hall');
    });
  }

  private addItem(): Node {
    const item = instantiate(this.propsItem);
    item.active = true;
    this.propContent.addChild(item);
    return item;
  }
}
