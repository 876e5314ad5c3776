import { component, fields, Node, type Touch } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { ENUM_GAMETYPE } from '#lobby/base/data/gameInfoList';
import type { GameRow } from '#lobby/base/data/gameList';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { enterFriendRooms } from '#lobby/features/rooms/index';
import { RePluginSdk } from '#platform/plugins/rePluginSdk';
import { openMoreGameList } from '../more/openMoreGameList';
import type { GoOn } from './gameButton';
import { GameInfoLayer } from './gameInfoLayer';
import { openGame } from './openGame';

/** How many further games stand beside the grid. */
const STRIP = 3;

/** The games in the collection edition. Those without a tile are on a screen of their own, the first of them also beside the grid. */
@activeUIEmit
@component('HallGameInfoLayer')
export class HallGameInfoLayer extends fields(GameInfoLayer, {
  moreGameBtn: Node,
  largeGames: Node,
  smallGames: Node,
}) {
  protected override readonly otherButtons = ['MoreGameItem', 'TopGameItem'] as const;

  protected draw(games: GameRow[]): void {
    const others = games.slice(this.gameBtn.length).map(({ gameid }) => gameid);
    this.drawTiles(games.length);
    this.moreGameBtn.active = others.length > 0;
    this.share(others.length);
    this.emit('MoreGamePage', 'initData', others.slice(0, STRIP));
    this.emit(
      'TopGamePage',
      'initData',
      HallData.getHasLoaclGame(GameIDList.SKRVD) ? [GameIDList.SKRVD] : [],
    );
  }

  /** The further games stand at the end of the lower row; from the second on they reach up beside the upper one. */
  private share(others: number): void {
    this.largeGames.scale = others > 1 ? 223 / 275 : 1;
    const scale = others ? 1 : 1.25;
    Object.assign(this.smallGames, { scale, width: (others ? 702 : 864) / scale });
  }

  override onGameListBtn(button: unknown, place: number): void {
    if (button) RePluginSdk.setPostSceneType(RePluginSdk.ScenePostType.icon);
    super.onGameListBtn(button, place);
  }

  protected enter(game: GameRow, goOn?: GoOn): void {
    if (game.type !== ENUM_GAMETYPE.EGT_SHOW_ROOM) return openGame(game);
    const gameid = Number(game.gameid);
    const tile = this.tiles.find(one => one.gameid === gameid);
    if (tile) tile.onEnterGameBtn(null, goOn);
    else this.onOpenMoreGameBtn(gameid, goOn);
  }

  protected onOpenMoreGameBtn(gameid: number, goOn?: GoOn): void {
    openMoreGameList().callFun('openGame', gameid, goOn);
  }

  onBoxRoomBtn(): void {
    enterFriendRooms([TK_ID.ZW_TK_EVENT_LOBBY_GAME_FRIENDS, '点击好友房入口']);
  }

  onMoreGameBtn(_touch: Touch | null): void {
    playClick();
    openMoreGameList();
    reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_MORE_GAME, '点击更多按钮');
    analyticsController.trackThinkDataInfo(THINKDATA_ANALYTICS_CONFIG.CLICK_HALL_CLICK, {
      hall_event_click: '14：点击更多游戏',
    });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    hallGameInfoLayer: HallGameInfoLayer;
  }
}
