import { Button, Component, component, type Node } from '#engine';
import { isOnItsWay, type Ware } from '../purchase/orders';

/** Keeps the price button beside it grey while the goods are on their way to the player. A tap tells him so. */
@component('ForSale')
export class ForSale extends Component {
  goods: Ware[] = [];
  private isOver = false;

  override onLoad(): void {
    this.isOver = this.getComponent(Button)!.looksOff;
  }

  override update(): void {
    this.getComponent(Button)!.looksOff = this.isOver || isOnItsWay(...this.goods);
  }
}

/** Tells a price button what it sells, and which goods exclude that. */
export function sells(button: Node, ...goods: Ware[]): void {
  const sale = button.getComponent(ForSale) ?? button.addComponent(ForSale);
  sale.goods = goods;
}
