import { TK_ID } from '#framework/analytics/ids';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { ENUM_GAMETYPE } from '#lobby/base/data/gameInfoList';
import type { GameRow } from '#lobby/base/data/gameList';
import { HallData } from '#lobby/base/data/hallData';
import { LOADING } from '#lobby/base/entries/way';
import { roomListChannel } from '#lobby/base/gameList/roomListChannel';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { lobbyGameUpdateController } from '../lobbyGameUpdateController';
import { lobbyPluginGameController } from '../plugin/lobbyPluginGameController';
import { isPluginGame } from '../plugin/pluginGames';
import { lobbyGameH5Controller } from '../web/lobbyGameH5Controller';
import { hallGameInfoPresenter } from './hallGameInfoPresenter';

const { EGT_NOT_SHOW_ROOM, EGT_SHOW_ROOM } = ENUM_GAMETYPE;

/** Opens a game that is ready: its rooms, the app that it is, or its page. */
export function openGame({ gameid, type }: GameRow): void {
  const id = Number(gameid);
  if (type === EGT_SHOW_ROOM) openRooms(id);
  else if (type === EGT_NOT_SHOW_ROOM && isPluginGame(id)) openPluginGame(id);
  else if (type === EGT_NOT_SHOW_ROOM) lobbyGameH5Controller.showGameH5Layer(id);
}

function openRooms(gameId: number): void {
  showWaiting(LOADING);
  // Also when they can't be had: under its progress the tile takes no tap.
  const waited = () => {
    hideWaiting();
    lobbyGameUpdateController.HandleMsg('closeProgressUI', gameId);
  };
  openFeature('roomList', waited)
    .callFun('setRoomItemInfo', String(HallData.placeOfGame(gameId)))
    .cb(() => roomListChannel.HandleMsg('opened', gameId));
}

export function openPluginGame(gameId: number): void {
  const open = () => startPluginGame(gameId);
  if (!hallGameInfoPresenter.checkGameUpdate(gameId, open)) open();
  else lobbyGameUpdateController.HandleMsg('closeProgressUI', gameId);
}

const visits: Readonly<Record<number, [event: number, label: string]>> = {
  [GameIDList.Zelofish]: [TK_ID.ZW_TK_EVENT_LOBBY_GAME_ZLFH, '点击Zelofish入口'],
  [GameIDList.PZBY]: [TK_ID.ZW_TK_EVENT_LOBBY_GAME_PZBY, '点击Kavofish入口'],
};

function startPluginGame(gameId: number): void {
  lobbyGameUpdateController.HandleMsg('initProgressUI', gameId);
  lobbyPluginGameController.startPluginGame(gameId);
  reportEvent(...visits[gameId]);
}
