import { Component, component, fields, Label } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { type GameInfo, GameInfoList } from '#lobby/base/data/gameInfoList';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';

/** A text to read. It stays loaded when it is closed. */
abstract class Notice extends Component {
  onBtnClose(): void {
    playClick();
    this.node.active = false;
  }
}

@activeUIEmit
@component('setGamblingLayer')
export class setGamblingLayer extends Notice {}

@activeUIEmit
@component('SetGuardLayer')
export class SetGuardLayer extends Notice {}

/** A paragraph for each game that has one; a channel type's own goes first. */
export const qualifications = (games: readonly (GameInfo | undefined)[], channelType: number): string =>
  games
    .map(game => game?.[`versionNumber_${channelType}`] || game?.versionNumber)
    .map(line => (line ? `${line}\r\n\r\n` : ''))
    .join('');

/** The numbers under which the lobby's games were approved. */
@activeUIEmit
@component('SetCertificateLayer')
export class SetCertificateLayer extends fields(Notice, { TipsNode: Label }) {
  override onEnable(): void {
    const games = HallData.getGameListConfig().map(({ gameid }) => GameInfoList[gameid]);
    this.TipsNode.text = qualifications(games, Number(GameConfig.channeltype));
  }
}
