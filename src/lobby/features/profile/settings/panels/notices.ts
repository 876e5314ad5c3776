import { component, fields, Label } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Closable } from '#framework/views/closable';
import { type GameInfo, GameInfoList } from '#lobby/base/data/gameInfoList';
import { HallData } from '#lobby/base/data/hallData';

@activeUIEmit
@component('setGamblingLayer')
export class setGamblingLayer extends Closable {}

@activeUIEmit
@component('SetGuardLayer')
export class SetGuardLayer extends Closable {}

/** A paragraph for each game that has one; a channel type's own goes first. */
export const qualifications = (games: readonly (GameInfo | undefined)[], channelType: number): string =>
  games
    .map(game => game?.[`versionNumber_${channelType}`] || game?.versionNumber)
    .map(line => (line ? `${line}\r\n\r\n` : ''))
    .join('');

/** The numbers under which the lobby's games were approved. */
@activeUIEmit
@component('SetCertificateLayer')
export class SetCertificateLayer extends fields(Closable, { TipsNode: Label }) {
  override onEnable(): void {
    const games = HallData.getGameListConfig().map(({ gameid }) => GameInfoList[gameid]);
    this.TipsNode.text = qualifications(games, Number(GameConfig.channeltype));
  }
}
