import { component, fields, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showFailure, showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isFirstTime } from '#lobby/base/tools/isFirstTime';
import { RoomData } from '#session/rooms/index';
import { RoomFlag } from '#session/rooms/roomCodes';
import { UserData } from '#session/userData';
import { UNRANKED, winsParcel } from './boardTexts';
import { HelpPage } from './helpTexts';
import { MatchBoards } from './matchBoards';
import { ALREADY_SIGNED_UP, type Board, BoardType, type Info } from './replies';
import { shuangKouRankController as match, SignUp } from './shuangKouRankController';

const RULES_SHOWN = 'DURURO_DIR_SAI_OPEN_RULE_';

const offer = (text: string, btnOkText: string, ok: () => void): void =>
  showMessage(text, ok, null, { btnOkText });

/** The screen of the online match. Its buttons lead from the sign-up over the table to the certificates. */
@activeUIEmit
@component('shuangKouRankLayer')
export class shuangKouRankLayer extends fields(MatchBoards, {
  ZW_btnGetAward: Node,
  ZW_btnGoMatch: Node,
  ZW_btnGoApply: Node,
  ZW_btnNotStart: Node,
}) {
  /** Hands count no longer. */
  private isOver = false;

  override onLoad(): void {
    super.onLoad();
    match.follow(this, {
      getInfo: info => this.onStatus(info),
      getRank: board => this.onBoard(board),
      apply: () => {
        this.onSignedUp();
        this.writeOwnRow(UNRANKED);
      },
      getPersonalInfo: info => {
        if (info?.name && info.addr) match.setShuangKouRankPersonInfo();
      },
    });
  }

  override onEnable(): void {
    super.onEnable();
    match.init();
    for (const button of [this.ZW_btnGetAward, this.ZW_btnGoMatch, this.ZW_btnGoApply, this.ZW_btnNotStart])
      button.active = false;
    this.isOver = false;
    this.openBoards();
    this.showRulesOnce();
    if (match.getShuangKouRankApply() === SignUp.done) this.askForProgress();
    else match.getInfo();
  }

  onBtnRule(): void {
    playClick();
    openFeature('shuangKouHelpLayer');
  }

  /** To the match's own room, for no other counts. */
  onBtnGoGame(): void {
    const rooms = RoomData.getRoomInfo().info?.[GameIDList.MWSK]?.data;
    const room = rooms?.find(({ flag }) => flag === RoomFlag.onlineMatch);
    this.onBtnClose();
    this.emit('hallBottom', 'quickStartGame', GameIDList.MWSK, room?.vrRoomLv, room?.roomId[0]);
  }

  onBtnNotStart(): void {
    playClick();
    showToast('7月1日正式开赛，敬请期待！', 2);
  }

  onBtnApply(): void {
    playClick();

    showWaiting('正在为您报名中...', 5);
    match.apply(reply => {
      hideWaiting();
      if (!this.isValid) return;
      if (reply.code === ALREADY_SIGNED_UP) this.onSignedUp();
      if (reply.code !== 0) return showFailure(reply);
      this.offerGame('恭喜您报名成功！初始线上赛积分10000分，正式赛对局1次可获得参赛证书！');
    });
  }

  onBtnGetCertificate(): void {
    playClick();
    if (match.getShuangKouRankApply() === SignUp.unknown) return this.askAgain();
    const isOutside = match.getShuangKouRankApply() === SignUp.missing;
    const hasPlayed = !!match.getShuangKouRankHadPlayGame();
    if ((isOutside || !hasPlayed) && this.isActEnd) {
      showToast('活动已结束', 2);
    } else if (isOutside) {
      offer('报名成功并进行至少1盘对局，才能生成您的官方认证的参与证书哦~', '我要报名', () =>
        this.onBtnApply(),
      );
    } else if (!hasPlayed) {
      this.offerGame('您已报名成功，报名成功后还需对局1次，才能生成您的参与证书');
    } else if (!match.getShuangKouRankPersonInfo()) this.offerRegistration();
    else openFeature('shuangKouCertLayer');
  }

  private offerRegistration(): void {
    offer('您还未进行个人信息登记，登记信息才能领取证书和对应奖励', '前往登记', () => {
      openFeature('shuangKouHelpLayer').callFun('showLayer', HelpPage.registration);
    });
  }

  /** He has won a parcel. Where it is to go may have been told on another device. */
  private askForAddress(): void {
    if (match.getShuangKouRankPersonInfo()) return;
    match.getPersonalInfo(({ code, data }) => {
      if (code === 0 && !data?.addr && this.enabledInHierarchy) this.offerRegistration();
    });
  }

  /** The question of the opening has had no answer. With one, the buttons show how far the player is. */
  private askAgain(): void {
    showWaiting('加载中~');
    match.getInfo(reply => {
      hideWaiting();
      if (this.enabledInHierarchy && reply.code !== 0) showFailure(reply);
    });
  }

  private offerGame(text: string): void {
    offer(text, '前往对局', () => this.onBtnGoGame());
  }

  private showRulesOnce(): void {
    if (isFirstTime(RULES_SHOWN + UserData.numId)) openFeature('shuangKouHelpLayer');
  }

  private onStatus({ status }: Info): void {
    if (status === 1) {
      this.onSignedUp();
      this.askForProgress();
    } else {
      match.setShuangKouRankApply(SignUp.missing);
      this.ZW_btnGoApply.active = true;
    }
    // The board is asked for first, and could not know this.
    this.showOwnRow();
  }

  private onSignedUp(): void {
    const hasStarted = match.getIsRankStart();
    match.setShuangKouRankApply(SignUp.done);
    this.ZW_btnGoApply.active = false;
    this.ZW_btnGoMatch.active = hasStarted && !this.isOver;
    this.ZW_btnNotStart.active = !hasStarted;
  }

  /** What the certificates need, as far as the device has not noted it. */
  private askForProgress(): void {
    if (!match.getShuangKouRankPersonInfo()) match.getPersonalInfo();
    if (match.getShuangKouRankHadPlayGame()) return;
    match.checkPlayGame(
      ({ code, data }) => code === 0 && data && match.setShuangKouRankHadPlayGame(data.status),
    );
  }

  private onBoard(board: Board): void {
    if (!this.takeBoard(board)) return;
    const { type, lifetime = 1 } = board;
    // The half month ends before the match does.
    if (lifetime === 0 && type !== BoardType.halfMonth) this.isOver = true;
    if (match.getShuangKouRankApply() === SignUp.done) this.onSignedUp();
    this.ZW_btnGetAward.active = type === BoardType.tiYan ? lifetime <= 0 : match.getIsRankStart();
    if (lifetime === 0 && winsParcel(board)) this.askForAddress();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    shuangKouRankLayer: shuangKouRankLayer;
  }
}
