import { Button, component, fields, List, Node, Sprite } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { UIEmit } from '#framework/uibus/uiEmit';
import { Util } from '#framework/util';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { GetProp } from '#lobby/base/props/getProp';
import { refreshPurse } from '#lobby/base/purchase/index';
import { awardsIn, isSubscriptionCard } from './attachments';
import { collection, type Edition, skin } from './editions';
import { MailLetter } from './letter';
import { type Claim, mailController } from './mailController';
import { MailRow } from './mailRow';
import { isClaimable, isSameId, type MailId, type MailRecord, MailStatus, normalMailType } from './mails';

/** How long a claim may go unanswered before the player can try again. */
const CLAIM_SECONDS = 5;

/** The mailbox: the mails on the left, the chosen one on the right. */
@activeUIEmit
@component('Mail')
export class Mail extends fields(baseUI, {
  ZW_Layer_BG: Sprite,
  ZW_PersonalList_No_Text: Node,
  ZW_ListView_Mail_LeftBg: List,
  ZW_Panel_Mail_RightBg: MailLetter,
  ZW_Button_Mail_GetMail: Button,
  mailbox: Node,
}) {
  override isFullScreen = true;
  protected readonly edition: Edition = collection;
  private mails: MailRecord[] = [];
  private openTag = 0;
  /** Those that look read since this opening. */
  private opened: MailId[] = [];

  override onEnable(): void {
    super.onEnable();
    lobbyPopUpController.withdraw('autoPopMail');
    const wallpaper = GetProp.getInstance().getPropPath(HallData.getLobbyBgId() ?? '').pathPic;
    loadRemoteImage(this.ZW_Layer_BG, wallpaper, 'hall');
    this.listen();
    refreshPurse();
    mailController.resetMailList();
    mailController.pullAllMails();
  }

  private listen(): void {
    mailController.follow(this, {
      [`mailList${normalMailType}` as const]: ({ flag }: { flag: number }) =>
        flag === 0 && this.updateMailList(mailController.getAllMailsInfo()),
    });
    // What was granted is shown also when the mailbox has been closed meanwhile.
    mailController.onEach(
      { [`mailInfo${normalMailType}` as const]: ([claim]: Claim[]) => this.updateMailDealInfo(claim) },
      'mailClaims',
    );
  }

  updateMailList(mails: MailRecord[]): void {
    const list = this.ZW_ListView_Mail_LeftBg;
    this.mails = mails;
    this.mailbox.active = mails.length > 0;
    this.ZW_PersonalList_No_Text.active = !mails.length;
    list.numItems = mails.length;
    if (!mails.length) return;
    list.scrollTo(0);
    list.select(0);
    this.open(0);
  }

  renderRow(row: Node, index: number): void {
    const mail = this.mails[index];
    const isRead = mail.status === MailStatus.read || this.opened.includes(mail.mailid);
    row.getComponent(MailRow)!.show(mail, isRead, this.edition);
  }

  onChooseBtn(_row: Node, index: number): void {
    if (index === this.openTag) return;
    playClick();
    this.open(index);
  }

  private open(index: number): void {
    const mail = this.mails[index];
    this.openTag = index;
    this.opened = [...this.opened, mail.mailid];
    this.ZW_ListView_Mail_LeftBg.updateItem(index);
    this.ZW_Panel_Mail_RightBg.show(mail, this.edition);
    if (mail.status === MailStatus.unRead) mailController.readMail(mail.mailid);
  }

  onBtnGetMail(): void {
    playClick();
    showWaiting('正在为您领取奖励~');
    this.ZW_Button_Mail_GetMail.interactable = false;
    this.scheduleOnce(this.allowClaims, CLAIM_SECONDS);
    mailController.getMailAward(this.mails[this.openTag].mailid);
  }

  private allowClaims(): void {
    this.unschedule(this.allowClaims);
    this.ZW_Button_Mail_GetMail.interactable = true;
  }

  /** False when he is not told of what he has got: a mailbox that was opened again may still be empty. */
  private updateMailDealInfo({ mailid, flag, errMsg }: Claim): boolean {
    hideWaiting();
    const mail = this.mails.find(one => isSameId(one.mailid, mailid));
    const isReceived = flag === 0 && !!mail && isClaimable(mail);
    if (flag !== 0) showMessage(errMsg);
    else refreshPurse();
    if (isReceived) this.receive(mail);
    if (this.isValid) {
      this.allowClaims();
      this.ZW_ListView_Mail_LeftBg.updateAll();
      if (mail && mail === this.mails[this.openTag]) this.ZW_Panel_Mail_RightBg.showClaim(mail);
    }
    return isReceived || flag !== 0;
  }

  private receive(mail: MailRecord): void {
    const awards = awardsIn(mail.annex);
    mail.annexstatus = 1;
    if (this.edition.tellsOfCards && mail.annex.some(isSubscriptionCard))
      UIEmit.emit('monthCardLayer', 'updateFirst', true);
    if (Object.keys(awards).length) showAwards(awards);
  }

  override close(): void {
    mailController.getRedPoint();
    super.close();
  }
}

@activeUIEmit
@component('Mail_commonSkin')
export class Mail_commonSkin extends Mail {
  override isFullScreen = false;
  protected override readonly edition = skin;

  override onLoad(): void {
    super.onLoad();
    Util.adpaterWechatNodeScale(this.mailbox);
  }
}
