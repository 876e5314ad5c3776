import { beforeEach, expect, it, vi } from 'vitest';
import { Net } from '#framework/http/net';
import { pfbm } from '#framework/ui/pfbm';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readFlagged } from '#lobby/base/requests/payload';
import { isOpen, play, press, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import {
  addSuggestion,
  answers,
  suggestionsOf,
} from '../../../../../practice/features/profile/service/suggestions';
import { readSignedQuery } from '../../../../../practice/gateway/web/signedQuery';
import feedback from './FeedbackScreen';
import { Feedback } from './feedback';
import { feedbackClient, type Line } from './feedbackClient';

const lobby = useLobby({ feedback });

const screen = () => ui('feedback').getComponent(Feedback)!;
const form = () => screen().contactServicePanel;

const reads = (screen: string, text: string) => until(() => isOpen(screen) && textsIn(screen).includes(text));

async function open(): Promise<void> {
  pfbm.async().ui('feedback').show().autoTop();
  await play();
}

async function pressAll(...names: string[]): Promise<void> {
  for (const name of names) await press('feedback', name);
}

/** Closes the screen, and answers whether the lobby is then told of an unread answer. */
async function close(): Promise<boolean> {
  let hasNews: boolean | undefined;
  lobbyAwardController.follow(
    { className: 'test' },
    {
      respSkFeedbackRed(reply) {
        hasNews = readFlagged(reply).info === 1;
      },
    },
  );
  await pressAll('btnClose');
  await until(() => hasNews !== undefined);
  return hasNews!;
}

beforeEach(async () => {
  addSuggestion(lobby.player, 4, '在哪里可以看到玩法规则？');
  await play(10_000);
  await open();
});

it.each([
  [0, 0, '', '', '请选择问题类型'],
  [5, 0, '', '', '请选择要反馈的游戏'],
  [5, 1, '', '138', '请填写反馈意见'],
  [5, 1, '没到账', '1380000000', '请输入正确的手机号'],
  [5, 1, '  ', '', '感谢您的宝贵建议，我们会尽快处理!'],
])('answers type %i, game %i, "%s" and the phone "%s"', async (question, game, text, phone, answer) => {
  screen().setContactServicePanelData(question, game);
  form().messageBox.type(text);
  form().contactBox.type(phone);
  await pressAll('btnSend');
  await reads('messageBox1', answer);
});

it('brings a message to the service as it was typed, and its answer back to be rated', async () => {
  const text = '金币丢了 100%25 "a|b" 😀';
  await pressAll('我的反馈', 'btnCheck');
  await reads('feedback', answers[4]!);
  await pressAll('联系客服');
  await pressAll('问题类型', '游戏故障', '请选择要反馈的游戏', '棋牌大厅', '手机', 'QQ');
  form().messageBox.type(text);
  form().contactBox.type('丢');
  expect(textsIn('feedback')).toContain('还可输入181字');
  await pressAll('btnSend');
  await press('messageBox1', '确定');
  await pressAll('我的反馈');
  await reads('feedback', '******');
  expect(await close()).toBe(false);

  await play(10_000);
  await open();
  expect(await close()).toBe(true);
  await open();
  await pressAll('我的反馈', 'btnCheck');
  await reads('feedback', answers[3]!);
  expect(textsIn('feedback')).toContain(text);
  await pressAll('已解决');
  await reads('messageBox1', '您的评价已提交!');
  await press('messageBox1', '确定');
  await reads('feedback', '✓ 已解决');
  await pressAll('btnCheck');
  expect(textsIn('feedback')).not.toContain('未解决');
  expect(await close()).toBe(false);
});

it('has the answer that came while the screen was open', async () => {
  screen().setContactServicePanelData(5, 1);
  form().messageBox.type('没到账');
  await pressAll('btnSend');
  await press('messageBox1', '确定');
  await play(10_000);
  await pressAll('我的反馈');
  await reads('feedback', '没到账');
});

it('goes on with one follow-up after an unresolved answer, and takes no second rating', async () => {
  const suggest = vi.spyOn(feedbackClient, 'suggest').mockImplementation(() => {});
  await pressAll('我的反馈', 'btnCheck', '未解决');
  screen().setContactServicePanelData(4, 1);
  form().messageBox.type('还是找不到');
  await pressAll('btnSend', 'btnSend');
  expect(suggest.mock.calls.map(([draft]) => draft.isFollowUp)).toEqual([true, false]);
  const [suggestion] = suggestionsOf(lobby.player);
  await until(() => suggestion.rating === 0);
  const done = vi.fn();
  feedbackClient.rate(1, 1, done);
  await until(() => done.mock.calls.length);
  expect([suggestion.rating, done.mock.calls[0][0].message]).toEqual([0, '您已经评价过了']);
});

it('only keeps a conversation that comes while another one is open', async () => {
  addSuggestion(lobby.player, 1, '第二条');
  await close();
  await play(10_000);
  await open();
  const waiting: Record<number, (lines: Line[]) => void> = {};
  vi.spyOn(feedbackClient, 'fetchConversation').mockImplementation((id, got) => {
    waiting[id] = got;
  });
  const arrive = (id: number) => waiting[id]([{ numid: 0, adddate: '', message: `回复${id}` }]);
  const shown = () => textsIn('feedback').filter(text => text.startsWith('回复'));

  await pressAll('我的反馈', 'btnCheck', 'btnBack');
  screen().myFeedbackPanel.feedbackList.getItemByListId(1)!.find('btnCheck')!.name = 'older';
  await pressAll('older');
  arrive(1);
  arrive(2);
  expect(shown()).toEqual(['回复1']);
  await pressAll('btnBack', 'btnCheck');
  expect(shown()).toEqual(['回复2']);
});

it('names the fields of a question in the order of the service', () => {
  const get = vi.spyOn(Net.ajax, 'getByAllUrl');
  const post = vi.spyOn(Net.ajax, 'postByAllUrl');
  const fieldsIn = (query: string) =>
    Object.keys(readSignedQuery(new URLSearchParams(query), 'args')!).join(' ');
  feedbackClient.fetchList(() => {});
  expect(fieldsIn(get.mock.lastCall![0].split('?')[1])).toBe('ssid areaId numid');
  feedbackClient.fetchConversation(1, () => {});
  expect(fieldsIn(get.mock.lastCall![0].split('?')[1])).toBe('id ssid areaId numid');
  feedbackClient.rate(1, 1, () => {});
  expect(fieldsIn(String(post.mock.lastCall![1]))).toBe('ssid areaId sid evaluation osType numid reqid');
});
