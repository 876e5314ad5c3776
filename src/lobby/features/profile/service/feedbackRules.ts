/** In characters. */
export const LONGEST_FEEDBACK = 200;
const PHONE_DIGITS = 11;

export const FeedbackStatus = { answered: 1, waiting: 2 } as const;
export const Rating = { unresolved: 0, resolved: 1 } as const;

/** The service knows a type by its place here. The first place of each list is the prompt. */
export const questionConfig = [
  '问题类型',
  '账号问题',
  '活动问题',
  '游戏故障',
  '游戏功能',
  '充值问题',
  '游戏建议',
  '其它问题',
  '投诉作弊',
];

export const ContactKind = { phone: 1, qq: 2 } as const;

export const contacts = [
  { name: '联系方式', placeholder: '', maxLength: 0 },
  { name: '手机', placeholder: '请输入您的手机号（选填）', maxLength: PHONE_DIGITS },
  { name: 'QQ', placeholder: '请输入您的QQ号（选填）', maxLength: 20 },
];

export const feedbackGamesOriginal = [
  { name: '请选择要反馈的游戏', gameid: 0 },
  { name: '棋牌大厅', gameid: 42108 },
];

/** What the player has filled in. */
export interface Draft {
  suggestType: number;
  gameId: number;
  message: string;
  mobile: string;
  qq: string;
  /** It goes on from an earlier conversation. */
  isFollowUp: boolean;
}

/** The first thing that keeps a draft from being sent. */
export function draftFault({ suggestType, gameId, message, mobile }: Draft): string | undefined {
  if (!suggestType) return '请选择问题类型';
  if (!gameId) return '请选择要反馈的游戏';
  if (!message) return '请填写反馈意见';
  return mobile && [...mobile].length !== PHONE_DIGITS ? '请输入正确的手机号' : undefined;
}

export const roomLeft = (text: string): string => `还可输入${LONGEST_FEEDBACK - [...text].length}字`;
