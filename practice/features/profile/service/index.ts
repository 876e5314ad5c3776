import * as read from '#framework/format/read';
import type { readFlagged } from '#lobby/base/requests/payload';
import type { readEntries, readLines } from '#lobby/features/profile/service/feedbackClient';
import { FeedbackStatus, LONGEST_FEEDBACK, Rating } from '#lobby/features/profile/service/feedbackRules';
import { timeText } from '../../../gateway/calendar';
import type { Feature } from '../../../gateway/Feature';
import type { Player } from '../../../gateway/Player';
import { reply, type Scripts } from '../../../gateway/scripts';
import { accepted, forPlayerByArgs, refused } from '../../../gateway/web/forPlayer';
import type { Pages } from '../../../gateway/web/pages';
import {
  addSuggestion,
  answeredAt,
  answers,
  isAnswered,
  NOT_RATED,
  type Suggestion,
  suggestionsOf,
} from './suggestions';

const UNKNOWN = refused('没有找到这条反馈');

const find = (player: Player, id: unknown) => suggestionsOf(player).find(one => one.id === Number(id));

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
}

function listed(suggestion: Suggestion, player: Player) {
  const { id, message, rating, sentAt } = suggestion;
  const hasAnswer = isAnswered(suggestion, player);
  return {
    id,
    message,
    time: timeText(sentAt),
    status: hasAnswer ? FeedbackStatus.answered : FeedbackStatus.waiting,
    evaluation: hasAnswer && rating === NOT_RATED ? 1 : 0,
    evaluation2: rating,
  };
}

const pages: Pages = {
  'POST /api/suggest/addMobileSuggest': forPlayerByArgs((player, { suggestType, message }) => {
    const text = decoded(read.text(message));
    if (!answers[Number(suggestType)]) return refused('请选择问题类型');
    if (!text || [...text].length > LONGEST_FEEDBACK)
      return refused(`反馈内容须为1到${LONGEST_FEEDBACK}个字`);
    addSuggestion(player, Number(suggestType), text);
    return accepted();
  }),

  'GET /api/suggest/getMobileComments': forPlayerByArgs(player =>
    accepted<typeof readEntries>({ list: suggestionsOf(player).map(one => listed(one, player)) }),
  ),

  'GET /api/suggest/getMobileCommentDetail': forPlayerByArgs((player, { id }) => {
    const suggestion = find(player, id);
    if (!suggestion) return UNKNOWN;
    const question = {
      numid: player.numid,
      adddate: timeText(suggestion.sentAt),
      message: suggestion.message,
    };
    if (!isAnswered(suggestion, player)) return accepted<typeof readLines>({ list: [question] });
    suggestion.isOpened = true;
    const answer = {
      numid: 0,
      adddate: timeText(answeredAt(suggestion)),
      message: answers[suggestion.type] ?? '',
    };
    return accepted<typeof readLines>({ list: [question, answer] });
  }),

  'POST /api/suggest/addMobileServiceEvaluation': forPlayerByArgs((player, { sid, evaluation }) => {
    const suggestion = find(player, sid);
    const rating = Object.values(Rating).find(one => one === Number(evaluation));
    if (!suggestion) return UNKNOWN;
    if (rating === undefined || !isAnswered(suggestion, player)) return refused('暂时无法评价这条反馈');
    if (suggestion.rating !== NOT_RATED) return refused('您已经评价过了');
    suggestion.rating = rating;
    return accepted();
  }),
};

const scripts: Scripts = {
  7832: ({ player }) => {
    const hasNews = suggestionsOf(player).some(one => isAnswered(one, player) && !one.isOpened);
    return reply<typeof readFlagged>('respSkFeedbackRed', { flag: 0, info: hasNews ? 1 : 0 });
  },
};

/** The customer service. */
export const service: Feature = { pages, scripts };
