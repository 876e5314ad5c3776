/*
 * Shows a role's level and skills and sets the button below them. changeRole draws the role it is
 * given, while the button's handler reads the chosen role from roleData, so the caller must store
 * the choice there.
 */
import { Button, Component, component, fields, Label, Progress } from '#engine';
import { playClick } from '#lobby/base/data/soundConfig';
import { openFeature } from '#lobby/base/screens/openFeature';
import { UserData } from '#session/userData';
import { roleData } from '../roleData';
import { dressRole } from '../roleRequests';
import { roleSkillDetailPanel } from './roleSkillDetailPanel';

/** A role's level and skills, and the button that uses or unlocks it. */
@component('roleSkillPanel')
export class roleSkillPanel extends fields(Component, {
  roleLevel: Label,
  levelBar: Progress,
  SKILL: [roleSkillDetailPanel],
  unlockBtn: Button,
  unlockLabel: Label,
}) {
  changeRole(roleId: number): void {
    const [level, total] = [roleData.getLv(roleId), roleData.getTotalLv(roleId)];
    this.roleLevel.text = `${level}/${total}`;
    // A total of 0 gives 0 and not a division by zero; level 45 of 60 gives 0.75.
    this.levelBar.progress = total && level / total;
    // Skills count from 1, so slot 0 asks for skillId 1. Slots beyond the role's skills hide
    // themselves.
    for (const [i, item] of this.SKILL.entries()) item.setSkillInfo({ roldId: roleId, skillId: i + 1 });

    const isOwn = !!UserData.getPropInfo(roleId);
    const isUse = isOwn && roleId === roleData.useId;
    // The button is inert just for the owned role in use; a role that is not owned keeps it live,
    // to open the unlock dialog.
    this.unlockBtn.interactable = !isUse;
    if (isOwn) this.unlockLabel.text = isUse ? '使用中' : '使用';
    else this.unlockLabel.text = '解锁角色';
  }

  onUnlockBtn(): void {
    playClick();
    const { selectRoleId } = roleData;
    if (UserData.getPropInfo(selectRoleId)) dressRole(selectRoleId);
    else openFeature('roleUnlockPopLayer');
  }
}
