import { component, fields, instantiate, Label, Node, Sprite, type Touch } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { purseText } from '#framework/format/amounts';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import type { GameRow } from '#lobby/base/data/gameList';
import { playClick } from '#lobby/base/data/soundConfig';
import { openShop } from '#lobby/base/screens/openScreen';
import { GRID_PLACES, lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { showWallpaper } from '#lobby/base/tools/wallpaper';
import { quickStartText } from '#lobby/features/rooms/index';
import { UserData } from '#session/userData';
import type { GoOn } from '../grid/gameButton';
import { GridTile } from '../grid/gridTile';

/** All games that have no tile in the collection edition's lobby, on a screen of their own. */
@activeUIEmit
@component('MoreGameList')
export class MoreGameList extends fields(baseUI, {
  /** What the tiles are copied from. */
  gameItem: Node,
  content: Node,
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
    const { content } = this;
    this.allGameArr = games;
    while (content.children.length < games.length) content.addChild(instantiate(this.gameItem));
    for (const [i, node] of content.children.entries()) {
      node.active = i < games.length;
      if (node.active) node.getComponent(GridTile)!.setItem(i + GRID_PLACES);
    }
  }

  openGame(gameid: number, goOn?: GoOn): void {
    const tile = this.content.getComponentsInChildren(GridTile).find(one => one.gameid === Number(gameid));
    tile?.onEnterGameBtn(null, goOn);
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
