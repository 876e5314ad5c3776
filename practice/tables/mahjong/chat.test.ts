import { expect, it } from 'vitest';
import { useMahjongClient } from '#games/mahjong/client.fixture';
import { gameController2 } from '#games/mahjong/model/controllers/gameController2';
import { tableController2 } from '#games/mahjong/model/controllers/tableController2';
import { GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import { table } from '#games/mahjong/model/table/table';
import { DAY } from '../../gateway/clock';
import { countOf, propsOf, VOICE_PACK } from '../../gateway/props';
import { sitDown } from './seated.fixture';

const test = useMahjongClient();

const toldAs = (view: string, event: string) =>
  test.client.toldTo(view).flatMap(([told, ...args]) => (told === event ? [args] : []));

it("passes a saying on under the sender's true seat, but not one on its heels", async () => {
  const at = await sitDown(test.client, { rule: '' });
  const friend = at.inviteFriend('小芳');
  const say = (id: number) =>
    friend.say(new GL.msgClientForward({ sSeat: at.seat, sID: 1, strContent: `{"qiaopihuaType":${id}}` }));
  say(3);
  await at.wait(2.4);
  say(4);
  await at.wait(0.1);
  propsOf(friend.player).dresses[VOICE_PACK] = { end: at.world.clock.now() + DAY };
  say(20);
  gameController2.sendEmoji(12);
  await at.wait(0);
  expect(toldAs('talkBubble', 'setQiaopihua')).toEqual([
    [3, 3],
    [3, 20],
  ]);
  expect(toldAs('playerManager', 'setEmoji')).toEqual([[1, 12]]);
  expect(friend.all(GL.msgClientForward)).toHaveLength(3);
});

it('drops what is no saying, or not his to say', async () => {
  const at = await sitDown(test.client);
  const emoji = [
    'null',
    '{',
    '[5]',
    '{"emojiType":"5"}',
    '{"emojiType":13}',
    '{"emojiType":420}',
    `{"emojiType":5}${' '.repeat(50)}`,
  ];
  for (const strContent of emoji) at.say(new GL.msgClientForward({ sID: 0, strContent }));
  for (const sID of [1, 2]) at.say(new GL.msgClientForward({ sID, strContent: '{"emojiType":5}' }));
  expect(at.all(GL.msgClientForward)).toEqual([]);
});

it("keeps a player's voice and picture for those who come later", async () => {
  const at = await sitDown(test.client, { rule: '' });
  for (const kind of [5, 7, 0]) gameController2.sendDialectType(kind);
  gameController2.sendAvaterUrl(0, 'head.png');
  for (const url of ['https://evil.example/a.png', '//evil.example', '\\\\evil.example', 'data:image/png,a'])
    gameController2.sendAvaterUrl(0, url);
  await at.wait(0);
  expect(table.looks.headURL[at.seat]).toBe('head.png');
  const friend = at.inviteFriend('小芳');
  expect(friend.last(GL.msgDialectType)).toMatchObject({ nSeat: at.seat, nType: 5 });
  expect(friend.all(GL.msgAvaterUrl)).toMatchObject([{ seat: at.seat, url: 'head.png' }]);
});

it('shows thrown props, from the bag and for gold', async () => {
  const at = await sitDown(test.client);
  const GIFT = 120265;
  const owned = countOf(propsOf(at.player), GIFT);
  tableController2.reqUserPropInfo(GIFT, 1, `propId=${GIFT};toSeat=3;`);
  gameController2.sendReqUsePropNew(GIFT, 0);
  gameController2.sendReqUsePropNew(1, 0);
  await at.wait(0);
  expect(toldAs('aniLayer', 'showPropAni')).toMatchObject([
    [1, 2, { propId: GIFT }],
    [1, 3, { propId: GIFT }],
  ]);
  expect(at.all(GL.msgRespUsePropNew).map(({ nFlag }) => nFlag)).toEqual([0, 3]);
  expect(countOf(propsOf(at.player), GIFT)).toBe(owned - 1);
  expect(Number(table.seating.selfPlayer?.sr)).toBeLessThan(10_000);
});
