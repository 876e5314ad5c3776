import { Component, component, fields, Label, Node } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { dealNickName } from '#framework/format/names';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isWeChatMode } from '#framework/util/builds';
import { NO_WECHAT_HEAD } from '#games/common/model/noWeChatHead';
import { HeadView } from '#games/common/views/head/HeadView';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import { gameController2 } from '../../model/controllers/gameController2';
import { playPress } from '../../model/sounds/play';
import type { PlayerData2 } from '../../model/table/PlayerData2';
import { TableData2 } from '../../model/table/TableData2';

/** By the names of their labels. */
function textsOf({ nickname, numid, win, lose, draw, escape: escapes }: PlayerData2, isOwn: boolean) {
  const games = win + lose + draw;
  return {
    name: (isOwn ? nickname : dealNickName(nickname)) || '**',
    id: `用户ID：${numid}`,
    game_num: `游戏局数:${games}`,
    win_num: `胜利局数:${win}`,
    game_winrate: `游戏胜率:${Math.floor((100 * win) / (games || 1))}%`,
    escape_num: `逃跑次数:${escapes}`,
    cost_text: TableData2.getPropCost(),
  };
}

/** An address, or a path in the lobby's bundle. */
function pictureOf({ wxHeadUrl, sex }: PlayerData2, isOwn: boolean): string {
  const address = isOwn && isWeChatMode() ? UserData.headUrl : wxHeadUrl;
  if (address === NO_WECHAT_HEAD) return `res/texture/game/${address}`;
  return address || `res/texture/public/Head/main_img_face_${sex === 1 ? 1 : 0}`;
}

/** A compact card for each local seat, with five small props to throw. */
@activeUIEmit
@component('PlayerInfoLayer_42092')
export class PlayerInfoLayer extends fields(Component, { playerInfo: [Node] }) {
  override hears() {
    return { showPlayerInfo: (local: number): void => this.showCard(local) };
  }

  onCard(_touch: unknown, local: number): void {
    this.playerInfo[local].active = false;
  }

  onProp(_touch: unknown, { local, kind }: { local: number; kind: number }): void {
    gameController2.sendUseProp(TableData2.localToSeat(local), kind);
    this.playerInfo[local].active = false;
    playPress();
  }

  private showCard(local: number): void {
    const card = this.playerInfo[local];
    if (!card) return;
    const isOwn = local === OWN_LOCAL_SEAT;
    card.active = true;
    card.find('PropNode')!.active = !isOwn && !protocolManager.desktopShell;
    const player = TableData2.getPlayerByLocalSeat(local);
    if (!player) return;
    for (const [label, text] of Object.entries(textsOf(player, isOwn)))
      card.find(label)!.getComponent(Label)!.text = text;
    loadRemoteImage(card.getComponentInChildren(HeadView)!.portrait, pictureOf(player, isOwn), 'hall');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    playerInfoLayer_42092: PlayerInfoLayer;
  }
}
