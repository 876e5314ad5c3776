import { component, fields, Node, pictureDecoder, Sprite } from '#engine';
import { UpdateCode } from '#engine/update/assetManager';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { gotoEnterRoomList, isAlreadyEnterRoomList } from '#framework/bundles/sceneMemory';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import type { GameInfo } from '#lobby/base/data/gameInfoList';
import { isAuditionRankRoom, isXianShangSaiRoom } from '#lobby/features/rooms/index';
import { CheckCode, UpdateManager } from '#platform/update/index';
import { NO_VERSION } from '#platform/update/versions';
import type { Answer } from '../lobbyGameUpdateController';
import { isPluginGame } from '../plugin/pluginGames';
import { GridTile, showTip } from './gridTile';

/** A check that has said nothing after so many seconds is given up. */
const PATIENCE = 30;

/** A game in the edition that runs by default. Each tile has a check of its own. */
@activeUIEmit(true)
@component('gameItem_DVSK')
export class gameItem_DVSK extends fields(GridTile, {
  gameIcon: Sprite,
  ticketAni: Node,
  leftTopTipsNode: Sprite,
}) {
  private isChecking = false;

  protected showGame(game: GameInfo): void {
    const icon = `res/texture/gameIcon/btn_game_${game.gameid}`;
    loadRemoteImage(this.gameIcon, icon, 'hall_DVSK', false, null, false, () => this.showMarks(game));
  }

  /** Before the icon has been drawn they would float. */
  private async showMarks(game: GameInfo): Promise<void> {
    const { frame } = this.gameIcon;
    if (frame) await pictureDecoder.decode(frame.picture);
    if (!this.isValid || this.gameid !== game.gameid) return;
    this.ticketAni.active = this.hasTickets(game);
    showTip(this.leftTopTipsNode, game, 'commonSkin');
  }

  showContest(): void {
    const isOnline = isXianShangSaiRoom(this.gameid);
    this.xianShangTag.active = isOnline;
    this.matchTag.active = !isOnline && isAuditionRankRoom(this.gameid);
  }

  protected override checkUpdate(answer: Answer): void {
    const { gameid } = this;
    const manager = UpdateManager.getInstance();
    if (this.isChecking) return;
    if (isAlreadyEnterRoomList(gameid)) return answer(false);
    if (manager.isUpdating()) return showMessage('当前已有游戏在下载中，请稍后再试~');
    const isPlugin = isPluginGame(gameid);
    if (!isPlugin && !manager.isSupportUpdate(gameid)) return answer(false);
    this.initProgressUI();
    // The plug-in framework downloads it when it is started.
    if (isPlugin) return answer(false);
    this.isChecking = true;
    this.scheduleOnce(this.giveUp, PATIENCE);
    this.startUpdate(manager, answer);
  }

  private startUpdate(manager: UpdateManager, answer: Answer): void {
    const { gameid } = this;
    let hasStarted = false;
    const enter = () => {
      gotoEnterRoomList(gameid);
      answer(false);
    };
    const onCheck = (code: CheckCode) => {
      if (!this.isValid || code === CheckCode.testTip || code === CheckCode.checkTip) return;
      this.endCheck();
      if (code === CheckCode.needUpdate) answer(true);
      else if (code === CheckCode.startToUpdata) {
        hasStarted = true;
        this.initProgressUI();
      } else if (code === CheckCode.downloadFail) {
        this.closeProgressUI();
        answer(false, true, code);
      } else {
        if (hasStarted) this.updateProgressUI(100);
        const hasFailed = code === CheckCode.fail || code === CheckCode.noHaveRemoteManifestFile;
        // The next tap fetches what is still missing.
        if (hasFailed && manager.getVer(gameid) === NO_VERSION) answer(false);
        else enter();
      }
    };
    manager.start(gameid, false, onCheck, (code, _text, _event, bytes, _files, isDecompressing) => {
      if (!this.isValid) return;
      if (code === UpdateCode.progress) this.updateProgressUI(100 * bytes, isDecompressing);
      else if (code === UpdateCode.finished) {
        this.endCheck();
        enter();
      }
    });
  }

  private endCheck(): void {
    this.isChecking = false;
    this.unschedule(this.giveUp);
  }

  private giveUp(): void {
    this.endCheck();
    this.closeProgressUI();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    gameItem_DVSK: gameItem_DVSK;
  }
}
