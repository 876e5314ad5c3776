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
import type { Feature } from '../../gateway/Feature';
import { awardMapOf, counted, gold, grant } from '../../gateway/goods';
import type { Player } from '../../gateway/Player';
import { ROSE } from '../../gateway/props';
import { reply, type Script, type Then } from '../../gateway/scripts';
import { stateOf } from '../../gateway/stateOf';
import { saleRows } from './sale';
import { PURCHASE_PERCENT, skillDayOf, WIN_PERCENT, wearsLady } from './skills';
import { voices } from './voices';

const GIFT = [gold(2000), counted(ROSE)];
/** Her second skill pays for won hands. */
const WIN_SKILL = 2;

const giftOf = stateOf('mascotGift', (_: Player) => ({ isGet: false }));

/** By the parameter that asks for them. */
const answers: Record<string, Script> = {
  reqGetRoleSkillInfo() {
    const skill = [PURCHASE_PERCENT, WIN_PERCENT].map(valRate => ({ valRate }));
    return reply<Then<typeof readRoleReply, typeof readSkills>>('respGetRoleSkillInfo', {
      flag: RoleFlag.skills,
      info: [{ id: WHITE_LADY, skill }],
    });
  },

  reqRolePropSale: ({ player }) =>
    reply<Then<typeof readRoleReply, typeof readSales>>('respRolePropSale', {
      flag: RoleFlag.sale,
      info: [{ list: saleRows(player) }],
    }),

  reqGetRoleInfo: ({ player }) =>
    reply<Then<typeof readRoleReply, typeof readAwardState>>('respGetRoleInfo', {
      flag: RoleFlag.awardState,
      info: giftOf(player),
    }),

  reqGetSkillAward({ player }) {
    if (giftOf(player).isGet || wearsLady(player))
      return reply<Then<typeof readRoleReply, typeof readAward>>('respGetSkillAward', {
        flag: RoleFlag.notAwarded,
        info: undefined,
      });
    giftOf(player).isGet = true;
    grant(player, GIFT);
    return reply<Then<typeof readRoleReply, typeof readAward>>('respGetSkillAward', {
      flag: RoleFlag.awarded,
      info: { props: awardMapOf(GIFT) },
    });
  },

  reqGetRoleSkillBonus({ parameters, player }) {
    const [roleId, skillId] = [parameters.roleId, parameters.skillId].map(Number);
    const bonus = roleId === WHITE_LADY && skillId === WIN_SKILL ? skillDayOf(player).winBonus : 0;
    return reply<Then<typeof readRoleReply, typeof readBonuses>>('respGetRoleSkillBonus', {
      flag: RoleFlag.bonus,
      info: [{ roleId, skillId, bonus }],
    });
  },

  reqRoleScale: () =>
    reply<Then<typeof readRoleReply, typeof readVoices>>('respSkLoginScale', {
      flag: RoleFlag.loginVoices,
      info: voices,
    }),
};

/** The lobby's characters: their sale, their voices, the mascot's gift and the lady's skills. */
export const roles: Feature = {
  scripts: {
    [ROLE_SCRIPT]: request =>
      Object.entries(answers).find(([name]) => request.parameters[name])?.[1](request),
  },
};
