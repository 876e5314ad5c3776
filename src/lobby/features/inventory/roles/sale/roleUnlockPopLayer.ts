/*
 * Fills the unlock popup for the selected role and sells it. `onEnable` fixes the role and fills
 * in what does not depend on the price; the inherited `offer` then calls `showOffer` now, after
 * the server's answer, and when the sale runs out. A purchase ends in putting the role on, even if
 * the popup has gone by then.
 */
import { component, fields, Label, Node, RichText } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { sells } from '#lobby/base/offer/index';
import { PropConfig } from '#lobby/base/props/index';
import { onArrival } from '#lobby/base/purchase/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { UserData } from '#session/userData';
import { QualityMark } from '../qualityMark';
import { skillsOf } from '../roleConfig';
import { roleData } from '../roleData';
import { RoleFigure } from '../roleFigure';
import { dressRole } from '../roleRequests';
import { green, type Offer, unlockQuestion } from './offerTexts';
import { RoleSeller } from './roleSeller';

/** Sells the role that the role screen shows. */
@component('roleUnlockPopLayer')
export class roleUnlockPopLayer extends fields(RoleSeller, {
  figure: RoleFigure,
  roleName: Label,
  quality: QualityMark,
  level: Label,
  skill: [RichText],
  question: RichText,
  saleTip: Node,
  tenths: Label,
  days: Label,
}) {
  override onEnable(): void {
    const { selectRoleId: roleId } = roleData;
    // Must be set before `offer`, which looks up the sale by this id.
    this.roleId = roleId;
    this.figure.show(roleId);
    this.roleName.text = PropConfig.roleProp[roleId]?.name ?? '';
    this.quality.show(roleData.getQuality(roleId));
    this.level.text = `${roleData.getLv(roleId)}级`;
    // Goes by the lines of the layout, so a line without a skill, or whose skill has no
    // description, is emptied.
    for (const [i, line] of this.skill.entries()) {
      const skill = skillsOf(roleId)[i];
      line.text = skill?.des ? green(`<b>${skill.name}(满级)：</b>`) + skill.des : '';
    }
    this.offer();
    // Closes the popup on an arrival once the player has the role, whichever purchase brought it.
    onArrival(this, () => UserData.getPropInfo(roleId) && this.close());
  }

  unlockNowBtn(): void {
    const { roleId } = this;
    reportEvent(TK_ID.ZW_TK_EVENT_ROLE_LAYER_BTN_UNLOCK, '角色主界面-解锁按钮点击', { roleId });
    // The id is kept in a constant because the delivery may come late; only the closing needs the
    // popup to be still there.
    this.buyRole(() => {
      dressRole(roleId);
      if (this.isValid) this.close();
    });
  }

  protected showOffer(offer: Offer): void {
    this.question.text = unlockQuestion(offer);
    sells(this.node.find('unlockNowBtn')!, { id: offer.goodsId });
    this.saleTip.active = !!offer.sale;
    // Without a sale the old tenths and days may stay in their labels, since their parent is
    // hidden.
    if (!offer.sale) return;
    this.tenths.text = `${offer.sale.tenths}折`;
    this.days.text = `仅剩${offer.sale.days}天`;
  }
}
