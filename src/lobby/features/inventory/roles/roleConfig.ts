import { ladyLines, mascotLines, type VoiceLine, voiceBases, voicePath } from './voiceLines';

export const MASCOT = 30;
export const WHITE_LADY = 120420;

export interface Skill {
  name: string;
  /** Its full level. */
  lv: number;
  iconPath: string;
  /** What it does, in a line or two. */
  summary: string;
  /** Rich texts of its explanation. */
  des?: string;
  tip?: string;
  /** Per cent, until the server has told its own. */
  exVal?: number;
  /** The most that it pays out in a day. */
  resultBonusMax?: string;
  /** Its reward is claimed; the others work by themselves. */
  isGetAward: boolean;
}

export interface Role {
  id: number;
  /** Its place among the roles, which also gives its card the background. */
  idx: number;
  spine: string;
  /** On the player card. */
  pic: { center: string };
  sound: {
    // A line's number completes these three.
    loginSound: string;
    hallSound: string;
    commonSound: string;
    /** Said on the day of the registration. */
    arderFirst: { welcome: string };
    loginList: VoiceLine[];
    hallList: VoiceLine[];
  };
  skills: Skill[];
}

const ICONS = 'res/texture/roleLayer/roleImg/skillIcon/img_jn_icon_';
const shared = { commonSound: voiceBases.common, arderFirst: { welcome: voicePath(voiceBases.common, 1) } };

const mascot: Role = {
  id: MASCOT,
  idx: 0,
  spine: 'res/animation/role/xiaoLan/Kbn_01',
  pic: { center: 'res/texture/userInfo/renwu' },
  sound: { ...shared, ...mascotLines, loginSound: voiceBases.common, hallSound: voiceBases.mascotLobby },
  skills: [
    { name: '小岚有礼', lv: 60, iconPath: `${ICONS}gryl`, summary: '小岚送您一份见面礼', isGetAward: true },
  ],
};

const lady: Role = {
  id: WHITE_LADY,
  idx: 1,
  spine: 'res/animation/role/baiNiangZhi/Kbn_02',
  pic: { center: 'res/texture/userInfo/renwu2' },
  sound: { ...shared, ...ladyLines, loginSound: voiceBases.ladyLogin, hallSound: voiceBases.ladyLobby },
  skills: [
    {
      name: '水漫金山',
      lv: 60,
      iconPath: `${ICONS}smjs`,
      summary: '每日首次购买金币礼包\n额外获得金币',
      des: '<color=#156F62>每日商城首次金币礼包充值额外获得</color><color=#FF6600>10%</color><color=#156F62>金币(使用角色后技能生效)。</color>',
      tip: '<color=#1DA785>仅限购买商城基础金币礼包：80钻石金币礼包、300钻石金币礼包、680钻石金币礼包、1280钻石金币礼包、3280钻石金币礼包、6480金币礼包。</color>',
      exVal: 10,
      isGetAward: false,
    },
    {
      name: '官人有礼',
      lv: 60,
      iconPath: `${ICONS}gryl`,
      summary: '对局胜利结算时\n额外获得金币',
      des: '<color=#156F62>每天对局胜利结算额外获得金币</color><color=#FF6600>5%</color><color=#156F62>（累计额外送上限<color=#FF6600>30</color>万）（不包含Wetbo牌、斗地主和GorvaTupal）</color>',
      tip: '<color=#1DA785>支持的游戏有:Fenka双扣、Drova双扣、Mesrin双扣、Fenka翻倍牌、Tresmo、 Tupalo </color>',
      exVal: 5,
      resultBonusMax: '30万',
      isGetAward: false,
    },
  ],
};

const roles: Readonly<Record<number, Role | undefined>> = { [MASCOT]: mascot, [WHITE_LADY]: lady };

/** How the roles look and sound, and what they can do. Name, quality and level are in the catalogue of props. */
export const RoleConfig = {
  /** Both ends belong to a period. */
  timeRange: {
    midnight: ['00:00:00', '03:59:59'],
    morning: ['4:00:00', '11:59:59'],
    noon: ['12:00:00', '18:59:59'],
    night: ['19:00:00', '23:59:59'],
  },
  role: roles,
  /** Of a role that has none, an empty text. */
  sound: {
    welcome: (roleId: number): string => roles[roleId]?.sound.arderFirst.welcome ?? '',
    loginSound: (roleId: number): string => roles[roleId]?.sound.loginSound ?? '',
    hallSound: (roleId: number): string => roles[roleId]?.sound.hallSound ?? '',
    commonSound: (roleId: number): string => roles[roleId]?.sound.commonSound ?? '',
  },
} as const;

export const skillsOf = (roleId: number): Skill[] => RoleConfig.role[roleId]?.skills ?? [];
