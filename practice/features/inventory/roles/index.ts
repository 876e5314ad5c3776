import type { Sent } from '#framework/format/read';
import { WHITE_LADY } from '#lobby/features/inventory/roles/roleConfig';
import {
  ROLE_SCRIPT,
  RoleFlag,
  type readAward,
  type readAwardState,
  type readBonuses,
  type readRoleReply,
  type readSales,
  type readSkills,
  type readVoices,
} from '#lobby/features/inventory/roles/roleReplies';
import type { Feature } from '../../../gateway/Feature';
import { awardMapOf, counted, gold, grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { ROSE } from '../../../gateway/props';
import { reply, type Script, type Then } from '../../../gateway/scripts';
import { stateOf } from '../../../gateway/stateOf';
import { saleRows } from './sale';
import { PURCHASE_PERCENT, skillDayOf, WIN_PERCENT, wearsLady } from './skills';
import { voices } from './voices';

const GIFT = [gold(2000), counted(ROSE)];
/** Her second skill pays for won hands. */
const WIN_SKILL = 2;

const giftOf = stateOf('mascotGift', (_: Player) => ({ isGet: false }));

/** With another flag the client doesn't read on. */
const tell = <R = never>(name: string, flag: number, info?: Sent<R>): string =>
  reply<Then<typeof readRoleReply, R>>(name, { flag, info });

/** By the parameter that asks for them. */
const answers: Record<string, Script> = {
  reqGetRoleSkillInfo() {
    const skill = [PURCHASE_PERCENT, WIN_PERCENT].map(valRate => ({ valRate }));
    return tell<typeof readSkills>('respGetRoleSkillInfo', RoleFlag.skills, [{ id: WHITE_LADY, skill }]);
  },

  reqRolePropSale: ({ player }) =>
    tell<typeof readSales>('respRolePropSale', RoleFlag.sale, [{ list: saleRows(player) }]),

  reqGetRoleInfo: ({ player }) =>
    tell<typeof readAwardState>('respGetRoleInfo', RoleFlag.awardState, giftOf(player)),

  reqGetSkillAward({ player }) {
    if (giftOf(player).isGet || wearsLady(player))
      return tell<typeof readAward>('respGetSkillAward', RoleFlag.notAwarded);
    giftOf(player).isGet = true;
    grant(player, GIFT);
    return tell<typeof readAward>('respGetSkillAward', RoleFlag.awarded, { props: awardMapOf(GIFT) });
  },

  reqGetRoleSkillBonus({ parameters, player }) {
    const [roleId, skillId] = [parameters.roleId, parameters.skillId].map(Number);
    const bonus = roleId === WHITE_LADY && skillId === WIN_SKILL ? skillDayOf(player).winBonus : 0;
    return tell<typeof readBonuses>('respGetRoleSkillBonus', RoleFlag.bonus, [{ roleId, skillId, bonus }]);
  },

  reqRoleScale: () => tell<typeof readVoices>('respSkLoginScale', RoleFlag.loginVoices, voices),
};

/** The lobby's characters: their sale, their voices, the mascot's gift and the lady's skills. */
export const roles: Feature = {
  scripts: {
    [ROLE_SCRIPT]: request =>
      Object.entries(answers).find(([name]) => request.parameters[name])?.[1](request),
  },
};
