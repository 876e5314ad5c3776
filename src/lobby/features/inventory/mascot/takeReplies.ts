/*
 * Turns the server's role replies into changes of `roleData` and events for the screens that show
 * it. Each entry is a handler made by `withFlag`, which opens the reply, checks its flag and only
 * then reads the `info`. `RoleKeeper` hands the whole table to the award controller.
 */
import type { Reader } from '#framework/format/read';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { PropConfig } from '#lobby/base/props/index';
import { refreshPurse } from '#lobby/base/purchase/index';
import { MASCOT, skillsOf } from '../roles/roleConfig';
import { roleData } from '../roles/roleData';
import { hasNews } from '../roles/roleNews';
import { hasClickedRole } from '../roles/roleRecords';
import {
  RoleFlag,
  readAward,
  readAwardState,
  readBonuses,
  readRoleReply,
  readSales,
  readSkills,
} from '../roles/roleReplies';

/** Takes the `info` of a reply that has this flag. */
export const withFlag =
  <Info>(wanted: number, readInfo: Reader<Info>, take: (info: Info) => void) =>
  (reply: unknown): void => {
    const { flag, info } = readRoleReply(reply);
    // The reader runs after the check, so it never meets the `info` of another flag.
    if (flag === wanted) take(readInfo(info));
  };

/** Stores what the role script answers, whoever has asked, and tells those who show it. */
export const takeReplies = {
  respGetRoleSkillInfo: withFlag(RoleFlag.skills, readSkills, roles => {
    // A reply with no role or with several leaves the stored values alone.
    if (roles.length === 1) roleData.setSkillVal(roles[0].id, roles[0].skill);
  }),

  respRolePropSale: withFlag(RoleFlag.sale, readSales, ([first]) => {
    if (!first?.list) return;
    // Stored before the question below, since `isSaleActive` looks at the stored list.
    roleData.setSaleList(first.list);
    if (roleData.isSaleActive() && !hasClickedRole()) UIEmit.emit('HallBottom', 'showNewRole', true);
  }),

  respGetRoleInfo: withFlag(RoleFlag.awardState, readAwardState, ({ isGet }) => {
    roleData.setAwardState(MASCOT, isGet);
    // Sent with false as well, so that the dot can go out again.
    UIEmit.emit(
      'HallBottom',
      'setRoleRed',
      Object.values(PropConfig.roleProp).some(({ id }) => hasNews(id)),
    );
  }),

  respGetSkillAward: withFlag(RoleFlag.awarded, readAward, ({ props }) => {
    roleData.setAwardState(MASCOT, true);
    showAwards(props);
    UIEmit.emit('roleLayer', 'getSkillAward');
    refreshPurse();
  }),

  respGetRoleSkillBonus: withFlag(RoleFlag.bonus, readBonuses, ([first]) => {
    // `skillId` counts from 1: the lady's skill 2 is at place 1 and has a daily maximum, so it
    // passes; her skill 1 has none and is dropped.
    if (!first || !skillsOf(first.roleId)[first.skillId - 1]?.resultBonusMax) return;
    roleData.setResultBonus(first.roleId, first.bonus);
    UIEmit.emit('roleSkillExplainPopLayer', 'setRoleSkillBonus');
  }),
};
