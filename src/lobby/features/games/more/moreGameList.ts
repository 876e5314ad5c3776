import { component, fields, instantiate, Label, Layout, Node, Sprite, type Touch } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { purseText } from '#framework/format/amounts';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import type { GameRow } from '#lobby/base/data/gameList';
import { playClick } from '#lobby/base/data/soundConfig';
import { margin } from '#lobby/base/screens/margins';
import { openShop } from '#lobby/base/screens/openScreen';
import { GRID_PLACES, lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { showWallpaper } from '#lobby/base/tools/wallpaper';
import { quickStartText } from '#lobby/features/rooms/index';
import { UserData } from '#session/userData';
import type { GoOn } from '../grid/gameButton';
import { GridTile } from '../grid/gridTile';

/** Width of a tile, and the space between two. */
export const TILE = 284;
export const GAP = 28;

/** So many have room beside the hostess, where they are a little smaller; a single one is larger. */
const FEW = 6;
const BESIDE_HER = 264 / TILE;
const ALONE = 440 / TILE;

/** All games that have no tile in the collection edition's lobby, on a screen of their own. */
@activeUIEmit
@component('MoreGameList')
export class MoreGameList extends fields(baseUI, {
  /** What the tiles are copied from. */
  gameItem: Node,
  few: Node,
  stand: Node,
  ring: Node,
  shelf: Node,
  many: Node,
  games: Node,
  content: Layout,
  sr: Label,
  yb: Label,
  quickStartGameLabel: Label,
  lobbyBgNode: Sprite,
  lobbyAniBg: Node,
}) {
  override isFullScreen = true;
  /** A download goes on in its tile. */
  override isKept = true;
  allGameArr: GameRow[] = [];

  override onLoad(): void {
    super.onLoad();
    this.games.on('size-changed', this.centre, this);
  }

  override onEnable(): void {
    super.onEnable();
    this.showGold();
    this.showDiamonds();
    this.updateQuickStartTxt();
    const { lobbyAniBg, lobbyBgNode } = this;
    loadRemoteImage(lobbyBgNode, showWallpaper(lobbyBgNode.node, lobbyAniBg), 'hall');
  }

  override hears() {
    return {
      onUpdateSR: (): void => {
        this.showGold();
        this.updateQuickStartTxt();
      },
      onUpdateBgUI: (picture: string): void => void loadRemoteImage(this.lobbyBgNode, picture, 'hall'),
      onUpdateYB: this.showDiamonds.bind(this),
    };
  }

  setItems(games: GameRow[]): void {
    this.allGameArr = games;
    const { place } = this;
    const isMany = games.length > FEW;
    const isAlone = games.length === 1;
    this.many.active = isMany;
    this.few.active = !isMany;
    this.ring.active = isAlone;
    this.stand.scale = isAlone ? ALONE : BESIDE_HER;
    this.centre();
    while (place.children.length < games.length) place.addChild(instantiate(this.gameItem));
    for (const [i, node] of place.children.entries()) {
      node.active = i < games.length;
      if (node.active) node.getComponent(GridTile)!.setItem(i + GRID_PLACES);
    }
  }

  openGame(gameid: number, goOn?: GoOn): void {
    const tile = this.place.getComponentsInChildren(GridTile).find(one => one.gameid === Number(gameid));
    tile?.onEnterGameBtn(null, goOn);
  }

  private get place(): Node {
    return this.allGameArr.length > FEW ? this.content.node : this.shelf;
  }

  private centre(): void {
    const columns = Math.ceil(this.allGameArr.length / 2);
    const rest = this.games.width - columns * (TILE + GAP) + GAP;
    this.content.paddingLeft = this.content.paddingRight = Math.max(margin.edge, rest / 2);
  }

  updateQuickStartTxt(): void {
    this.quickStartGameLabel.text = quickStartText();
  }

  onQuickStartGameBtn(): void {
    playClick();
    this.emit('hallBottom', 'quickStartGame', 0);
  }

  onBtnShop(_touch: Touch | null, page: string): void {
    playClick();
    openShop(page);
  }

  private showGold(): void {
    this.sr.text = purseText(UserData.sr);
    lobbyToolUtil.updateGoldLabelSize(this.sr);
  }

  private showDiamonds(): void {
    this.yb.text = purseText(UserData.yb);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    moreGameList: MoreGameList;
  }
}
