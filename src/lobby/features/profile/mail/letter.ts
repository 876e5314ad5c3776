import {
  Component,
  clamp,
  component,
  fields,
  instantiate,
  Label,
  Node,
  ScrollView,
  stopTweens,
  tween,
} from '#engine';
import { showFace } from '#lobby/base/boxes/showFace';
import type { AttachmentFace } from './attachments';
import type { Edition } from './editions';
import { isClaimable, type MailRecord } from './mails';
import { plainText } from './mailTexts';

/** How much room the text has. */
const Height = { alone: 350, aboveAttachments: 200, aboveCaption: 164 };
const RISE = 24;

export const CELL_GAP = 14;

/** The open mail: its text, its attachments, and the button that claims them. */
@component('MailLetter')
export class MailLetter extends fields(Component, {
  paper: Node,
  ZW_Text_Mail_Title: Label,
  ZW_Text_Mail_Author: Label,
  ZW_Text_Mail_Time: Label,
  ZW_Text_Mail_List: ScrollView,
  ZW_Text_Mail_Content: Label,
  ZW_UI_TXT_AWARD: Node,
  shelf: Node,
  ZW_ListView_Mail_PropBg: Node,
  ZW_Award_Item: Node,
  ZW_Button_Mail_GetMail: Node,
  ZW_Button_Mail_HaveGetMail: Node,
}) {
  show(mail: MailRecord, { captionsAttachments, faceOf, namesSender }: Edition): void {
    this.ZW_Text_Mail_Title.text = plainText(mail.subject);
    this.ZW_Text_Mail_Author.text = `发件人:${(namesSender && mail.showsender) || '系统'}`;
    this.ZW_Text_Mail_Time.text = mail.recvtime;
    this.ZW_Text_Mail_Content.text = plainText(mail.content);
    this.ZW_UI_TXT_AWARD.active = captionsAttachments && mail.annex.length > 0;
    const shortened = captionsAttachments ? Height.aboveCaption : Height.aboveAttachments;
    this.ZW_Text_Mail_List.node.height = mail.annex.length ? shortened : Height.alone;
    this.ZW_Text_Mail_List.scrollToTop();
    this.ZW_ListView_Mail_PropBg.destroyAllChildren();
    for (const attachment of mail.annex) this.addCell(faceOf(attachment));
    // A few cells stand in the middle, and too many are scrolled.
    const cells = mail.annex.length * (this.ZW_Award_Item.width + CELL_GAP) - CELL_GAP;
    this.shelf.width = clamp(cells, 0, this.ZW_Text_Mail_List.node.width);
    this.showClaim(mail);
    this.rise();
  }

  showClaim(mail: MailRecord): void {
    const isClaimed = mail.annex.length > 0 && !isClaimable(mail);
    this.ZW_Button_Mail_GetMail.active = isClaimable(mail);
    this.ZW_Button_Mail_HaveGetMail.active = isClaimed;
    this.ZW_ListView_Mail_PropBg.opacity = isClaimed ? 150 : 255;
  }

  private addCell(face: AttachmentFace): void {
    const cell = instantiate(this.ZW_Award_Item);
    cell.active = true;
    this.ZW_ListView_Mail_PropBg.addChild(cell);
    showFace(cell.find('Item_Pic')!, face);
    cell.find('Item_Name')!.getComponent(Label)!.text = face.name;
    cell.find('Item_Count')!.getComponent(Label)!.text = face.amount;
  }

  private rise(): void {
    stopTweens(this.paper);
    tween(this.paper).set({ y: -RISE, opacity: 120 }).to(0.22, { y: 0, opacity: 255 }, 'cubicOut').start();
  }
}
