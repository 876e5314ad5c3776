import { component, fields, Node, type Puppet, Skeleton, Sprite } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { GameIDList } from '#lobby/base/data/gameIDList';
import type { GameInfo } from '#lobby/base/data/gameInfoList';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { isAuditionRankRoom, isXianShangSaiRoom } from '#lobby/features/rooms/index';
import type { GoOn } from './gameButton';
import { GridTile, showTip } from './gridTile';

/** The first games have big tiles, which move. */
export const BIG_TILES = 2;

const folder = 'res/texture/gameIcon';

const figure = (gameid: number, animation: string): Puppet => ({
  look: 'figure',
  size: [256, 204],
  art: `hall:${folder}/img_game_btn_${gameid}`,
  animations: { [animation]: { seconds: 3 } },
});

/** A game in the collection edition. */
@activeUIEmit(true)
@component('GameItem')
export class GameItem extends fields(GridTile, {
  smallIcon: Sprite,
  bigAniIcon: Skeleton,
  ticketSmallAni: Node,
  ticketBigAni: Node,
  rigthSmallTipsNode: Sprite,
  rigthBigTipsNode: Sprite,
}) {
  protected showGame(game: GameInfo): void {
    const { bigAniIcon, rigthBigTipsNode, rigthSmallTipsNode, smallIcon } = this;
    const isBig = this.index < BIG_TILES;
    smallIcon.node.active = !isBig;
    bigAniIcon.node.active = isBig;
    if (isBig) {
      const animation = game.aniIcon || 'animation';
      bigAniIcon.puppet = figure(game.gameid, animation);
      bigAniIcon.setAnimation(0, animation, true);
    }
    const hasTickets = this.hasTickets(game);
    this.ticketBigAni.active = isBig && hasTickets;
    this.ticketSmallAni.active = !isBig && hasTickets;
    rigthBigTipsNode.node.active = rigthSmallTipsNode.node.active = false;
    showTip(isBig ? rigthBigTipsNode : rigthSmallTipsNode, game, 'hall');
  }

  showContest(): void {
    const { gameid } = this;
    const isOnline = gameid === GameIDList.MWSK && isXianShangSaiRoom(gameid);
    const isAudition = !isOnline && isAuditionRankRoom(gameid);
    this.xianShangTag.active = isOnline;
    this.matchTag.active = isAudition;
    this.loadImage(`img_game_btn_${gameid}${isOnline || isAudition ? '_pk' : ''}`);
  }

  loadImage(name: string): void {
    loadRemoteImage(this.smallIcon, `${folder}/${name}`, 'hall');
  }

  override onEnterGameBtn(button?: unknown, goOn?: GoOn): void {
    if (this.gameid === GameIDList.DVDDZ) reportEvent(TK_ID.ZW_TK_EVENT_DVDDZ_GUIDE_BTN_ICON, '点击icon');
    super.onEnterGameBtn(button, goOn);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    gameItem: GameItem;
  }
}
