import { Component, component, fields, type Handler, Label, type NodeProps } from '#engine';
import { purseText } from '#framework/format/amounts';
import { Money } from '#kit';
import { UserData } from '#session/userData';
import { playerGameDataController } from '../identity/index';
import { lobbyPropController } from '../props/index';

/** A class has one listener, and the cards' screen can lie on the shop's. */
const shown = new Set<StorePurses>();

function showAll(): void {
  for (const purses of shown) purses.show();
}

/** Keeps the labels of gold and diamonds below its node up to date. */
@component('StorePurses')
export class StorePurses extends fields(Component, { goldLabel: Label, ybLabel: Label }) {
  override onEnable(): void {
    shown.add(this);
    lobbyPropController.onEach({ UserYbInfo: showAll }, this.className);
    playerGameDataController.onEach({ UserGameInfo: showAll }, this.className);
    this.show();
  }

  override onDisable(): void {
    shown.delete(this);
  }

  show(): void {
    this.goldLabel.text = purseText(UserData.sr);
    this.ybLabel.text = purseText(UserData.yb);
  }
}

/** The player's gold and diamonds, always up to date. `on` gives them plus signs, and gets "gold" or "zuanshi". */
export const Purses = ({ on, ...props }: NodeProps & { on?: Handler }) => (
  <node component={StorePurses} {...props}>
    <Money name="goldPurse" icon="coin" label="goldLabel" on={on} data="gold" at={[-115, 0]} />
    <Money name="ybPurse" icon="diamond" label="ybLabel" on={on} data="zuanshi" width={200} at={[135, 0]} />
  </node>
);
