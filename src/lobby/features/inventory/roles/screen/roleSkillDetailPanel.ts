/*
 * Shows one skill of a role and picks the button that suits it. roleSkillPanel calls setSkillInfo
 * for each of its slots, and the place kept there tells the tap handlers which skill they serve. A
 * skill with an award can be claimed here; for the others the button opens the explaining dialog.
 */
import { Component, component, fields, frameAt, Label, Node, Sprite } from '#engine';
import { showMessage, showNote } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { openFeature } from '#lobby/base/screens/openFeature';
import { OneAtATime } from '../../oneAtATime';
import { roleData } from '../roleData';
import { askForBonus, claimAward, dressRole } from '../roleRequests';
import { payoutText, type SkillPlace, skillAt, valueText } from './skillTexts';

/** One skill: what it does, and the button that claims or explains it. */
@component('roleSkillDetailPanel')
export class roleSkillDetailPanel extends fields(Component, {
  icon: Sprite,
  skillName: Label,
  value: Label,
  level: Label,
  summary: Label,
  getAwardBtn: Node,
  claimed: Node,
  skillInfoBtn: Node,
}) {
  private place!: SkillPlace;
  private readonly claim = new OneAtATime();

  /** It hides when the role has no such skill. */
  setSkillInfo(place: SkillPlace): void {
    const skill = skillAt(place);
    // A slot past the role's last skill finds nothing: with two skills, skillId 3 reads index 2
    // and the slot hides.
    this.node.active = !!skill;
    if (!skill) return;
    this.place = place;
    this.icon.frame = frameAt(`hall:${skill.iconPath}`);
    this.skillName.text = skill.name;
    // Empty without an exVal. With an exVal of 20 it reads "20%", unless roleData holds a valRate
    // for this skill, which then takes its place.
    this.value.text = valueText(place);
    this.level.text = `等级:${skill.lv}`;
    this.summary.text = skill.summary;
    // The state is kept by role, not by skill. One of the three nodes is shown: the button to
    // claim, the mark that it is claimed, or the info button for a skill without an award.
    const isClaimed = roleData.getAwardState(place.roldId);
    this.getAwardBtn.active = skill.isGetAward && !isClaimed;
    this.claimed.active = skill.isGetAward && isClaimed;
    this.skillInfoBtn.active = !skill.isGetAward;
  }

  onGetAwardBtn(): void {
    playClick();
    const { roldId } = this.place;
    // An award is claimed for the role in use; for another role the player is offered the switch,
    // and must tap again to claim. begin() keeps a second tap from sending another claim until the
    // first has called back.
    if (roldId !== roleData.useId) offerSwitch(roldId);
    else if (this.claim.begin()) claimAward(() => this.claim.end());
  }

  onSkillInfoBtn(): void {
    playClick();
    const { place } = this;
    // payoutText is empty without a daily limit, so the bonus is asked for just when the dialog
    // has a payout to show.
    if (payoutText(place)) askForBonus(place.roldId, place.skillId);
    openFeature('roleSkillExplainPopLayer').callFun('setSkillExplainData', place);
  }
}

function offerSwitch(roleId: number): void {
  showMessage('使用角色后，技能才能生效哦~\r\n是否切换并使此用角色？', () => {
    dressRole(roleId);
    showNote('使用角色成功!');
  });
}
