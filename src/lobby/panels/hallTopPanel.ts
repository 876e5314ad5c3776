/*
 * Shows the player's name, portrait, gold and diamonds in the top bar. The values are read from
 * UserData at the moment of drawing; controller messages serve as signals to read it again. The
 * first drawing and the listeners come before the portrait request, so news that follows from it
 * finds them in place.
 */
import { component, fields, Label, Sprite } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { GameConfig } from '#framework/config/gameConfig';
import { StringUtils } from '#framework/format/stringUtils';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { UserData } from '#session/userData';
import { lobbyPropController } from '../inventory/index';
import { lobbyHeadController, playerGameDataController, userInfoController } from '../profile/index';
import { LobbyPanel } from './lobbyPanel';

const LONGEST_NAME = 12;

/**
 * Null and undefined count as 0 here, so a purse that has not arrived yet does not turn into NaN.
 */
const amount = (value: unknown): string => StringUtils.dealBigNum(Number(value ?? 0), 2);

/** Who the player is and what he has. */
@activeUIEmit
@component('HallTopPanel')
export class HallTopPanel extends fields(LobbyPanel, {
  headSprite: Sprite,
  nameLabel: Label,
  numberLabel: Label,
  srLabel: Label,
  ybLabel: Label,
}) {
  start(): void {
    const owner = this.className;
    this.numberLabel.text = `编号 ${UserData.numId}`;
    this.showGold();
    this.showDiamonds();
    this.showPlayer();
    playerGameDataController.onHandleMsgNew(() => this.showGold(), null, owner);
    // This controller reports other events too; the name check keeps them from redrawing the
    // diamonds.
    lobbyPropController.onHandleMsgNew(event => event === 'UserYbInfo' && this.showDiamonds(), null, owner);
    lobbyHeadController.onHandleMsgNew(() => this.showPlayer(), null, owner);
    userInfoController.onHandleMsgNew(event => event === 'changeName' && this.showPlayer(), null, owner);
    lobbyHeadController.reqGetPlayerHeadInfo(GameConfig.areaid, UserData.numId ?? '');
  }

  /** The way back to the login, until the settings have one. */
  onSettingBtn(): void {
    // The second event goes along as a callback, so the scene changes when the receiver of the
    // first one calls it, not at once.
    this.emit('hall', 'onGameExitTips', () => this.emit('hall', 'enterLoadingScene'));
  }

  /**
   * The controllers can call after the panel is destroyed, hence the check before the labels are
   * touched. An empty nickname falls back to the user id.
   */
  private showPlayer(): void {
    if (!this.isValid) return;
    const { headUrl, headid, nickname, sex, userId } = UserData;
    this.nameLabel.text = StringUtils.dealNickName(nickname || userId || '', LONGEST_NAME);
    loadRemoteImage(this.headSprite, lobbyHeadController.getSelfHeadPath(sex, headid, headUrl), 'hall');
  }

  private showGold(): void {
    if (!this.isValid) return;
    this.srLabel.text = amount(UserData.sr);
    this.emit('hallBottom', 'onUpdateSR');
  }

  private showDiamonds(): void {
    if (this.isValid) this.ybLabel.text = amount(UserData.yb);
  }
}

@activeUIEmit
@component('HallTopPanel_DVSK')
export class HallTopPanel_DVSK extends HallTopPanel {}
