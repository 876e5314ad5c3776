import { Component, component, type Touch, tween } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { tell } from '../../model/bus';
import type { HuFanRow } from '../../model/rules/winningTiles';
import type { Tile } from '../../model/tiles/tiles';
import { LAYOUT } from '../tiles/layout';
import { anyTileWins, choiceList, Popup, type PopupContent, winningList } from './popupContents';

/** The variant of the list in which every tile that is left would win. */
const ANY_TILE = 1;

/** The popup above the hand: the tiles that would win, or the chows or kongs to choose from. */
@activeUIEmit
@component('CardMjFan_42092')
export class CardMjFan extends Component {
  private kind?: PopupContent['kind'];

  showHuFanInfo(rows: HuFanRow[], variant = 0): void {
    if (!rows.length) this.node.active = false;
    else this.fill(variant === ANY_TILE ? anyTileWins(rows[0]) : winningList(rows));
  }

  showChiInfo(choices: Tile[][]): void {
    this.fill(choiceList('chow', choices));
  }

  showGangInfo(choices: Tile[][]): void {
    this.fill(choiceList('kong', choices));
  }

  hideHuLayer(): void {
    if (this.kind === 'win') this.node.active = false;
  }

  onChoice(_touch: Touch | null, index: number): void {
    tell('actionLayer', 'selectIdx', index);
    this.node.active = false;
  }

  override onDisable(): void {
    this.kind = undefined;
  }

  private fill(content: PopupContent): void {
    const popup = (<Popup {...content} />).build();
    const [x, foot] = LAYOUT.popupFoot;
    const y = foot + content.height / 2;
    popup.setPosition(x, y);
    if (!this.kind) {
      popup.y -= 14;
      popup.opacity = 0;
      tween(popup).to(0.14, { y, opacity: 255 }, 'cubicOut').start();
    }
    this.kind = content.kind;
    this.node.destroyAllChildren();
    this.node.addChild(popup);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    cardMjFan_42092: CardMjFan;
  }
}
