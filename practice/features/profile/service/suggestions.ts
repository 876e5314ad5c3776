import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { keepNewest } from '../../../keepNewest';

export const NOT_RATED = -1;

/** In seconds. */
const ANSWER_AFTER = 10;
const MOST_KEPT = 50;

/** What the service answers, by the type of the question. */
export const answers: Readonly<Record<number, string | undefined>> = {
  1: '您好，账号问题已为您登记。请不要把密码告诉任何人；如果无法登录，请拨打客服电话，我们会在核实身份后帮您找回。',
  2: '您好，活动奖励以活动页面的规则为准，部分奖励通过邮件发放，请留意大厅的邮件。',
  3: '非常抱歉影响了您的牌局！故障已转交技术人员。您可以先检查网络，或在设置中清理缓存后重新进入。',
  4: '您好，点击房间列表右上角的问号，就能看到各个玩法的说明。您提到的功能我们已经记下了。',
  5: '您好，充值通常即时到账。如果十分钟后仍未到账，请保留订单截图并拨打客服电话，我们会为您补发。',
  6: '感谢您的建议！我们已经转交给策划同事，祝您游戏愉快。',
  7: '您好，您的问题我们已经收到。如需进一步的帮助，欢迎继续反馈。',
  8: '感谢您的举报。我们会复查相关牌局，一经查实将封禁作弊账号。',
};

export interface Suggestion {
  id: number;
  type: number;
  message: string;
  sentAt: number;
  /** The player has seen the answer. */
  isOpened: boolean;
  /** 1 for resolved, 0 for unresolved. */
  rating: number;
}

/** Ids count within one player's suggestions, so nobody can name another's. The contact is not kept. */
export const suggestionsOf = stateOf('suggestions', (_: Player): Suggestion[] => []);

export function addSuggestion(player: Player, type: number, message: string): void {
  const all = suggestionsOf(player);
  const sentAt = player.world.clock.now();
  all.push({ id: (all.at(-1)?.id ?? 0) + 1, type, message, sentAt, isOpened: false, rating: NOT_RATED });
  keepNewest(all, MOST_KEPT);
}

export const answeredAt = ({ sentAt }: Suggestion): number => sentAt + ANSWER_AFTER;

export const isAnswered = (suggestion: Suggestion, { world }: Player): boolean =>
  world.clock.now() >= answeredAt(suggestion);
