import { expect, it, vi } from 'vitest';
import { shortAmount } from '#framework/format/amounts';
import { textOf } from '#games/shuangkou/model/rules/cards.fixture';
import { RealClock } from '../practice/gateway/clock';
import { dealNext, QUICK_WIN, SURE_WIN } from '../practice/tables/shuangkou/deals.fixture';
import type { FixedDeal } from '../practice/tables/shuangkou/fixedDeals';
import { PatientClock, until } from './atTable';
import { useBrowser } from './browser';
import { CardPlayer, newCardPlayer } from './cardTable';
import { reads } from './loggingIn';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ pace: 0.05, clock: new PatientClock() });

/** Milliseconds within which the chat takes no second message. */
const CHAT_PAUSE = 3000;

async function sitDown(hands: string[], more?: FixedDeal): Promise<CardPlayer> {
  const { world } = servers.gateway;
  const guest = await newCardPlayer(world);
  dealNext(world, hands, more);
  await guest.player.taps('快速开始');
  return guest;
}

const lastPlay = ({ hand, seat }: CardPlayer) =>
  textOf(hand!.moves.filter(move => move.seat === seat).at(-1)!.cards);

it('plays a hand by taps, slides and hints, and the next with a double card', async () => {
  const guest = await sitDown(SURE_WIN);
  const { player, account } = guest;

  await guest.isOnTurnWith(27);
  await guest.tapsCard(-1);
  await guest.moves('出牌');
  await guest.isOnTurnWith(26);
  expect(lastPlay(guest)).toBe('3');

  await guest.slides(0, 5);
  await guest.moves('出牌');
  await guest.isOnTurnWith(20);
  // A bomb of six lines.
  await player.sees('x2');

  await guest.slides(-1, -5);
  await guest.moves('出牌');
  await guest.isOnTurnWith(15);
  expect(lastPlay(guest)).toBe('87654');
  await guest.playsOutByHints();
  await player.sees('resultLayerNew');
  await player.sees('胜 利');

  await player.taps('btnPropDouble');
  await reads(player, '是否使用翻倍卡');
  await player.taps('确定');
  await reads(player, '翻倍卡已生效');
  await player.taps('确定');
  await player.seesNo('messageBox1');

  const before = account.gold;
  dealNext(account.world, QUICK_WIN);
  await player.taps('继续游戏');
  await guest.isOnTurnWith(27);
  await guest.playsOutByHints();
  await reads(player, '翻倍已生效');
  expect(account.gold).toBeGreaterThan(before);

  await player.taps('btnQuit');
  await guest.isBackInLobby();
  await player.sees(shortAmount(account.gold, 2));
});

it('talks, throws, times out, takes over again and escapes', async () => {
  const guest = await sitDown(SURE_WIN, { leader: 3 });
  const { player, account } = guest;
  await guest.isOnTurnWith(27);

  await player.taps('talkBtn');
  await player.taps('常用');
  await player.taps('看我的！');
  await player.seesNo('talkLayer');
  await player.sees('看我的！');
  const spokenAt = Date.now();

  // The last head is the left neighbour's, and the last prop a cup of tea.
  await player.taps('btnHead');
  await player.taps('sprPropIcon');
  await player.sees('魅力+1');

  await until(() => Date.now() - spokenAt > CHAT_PAUSE);
  await player.taps('talkBtn');
  await player.taps('表情');
  await guest.tapsFirst('emoItem', 'content');
  await player.sees('emotion');

  // From his next turn on, time runs out as it does for people.
  const limits = vi.spyOn(account.world.clock, 'after').mockImplementation(RealClock.prototype.after);
  account.world.pace = 0.5;
  await guest.moves('不出');
  await until(() => guest.hand!.moves.filter(({ seat }) => seat === guest.seat).length > 1);
  limits.mockRestore();
  await player.taps('取消托管');
  await player.seesNo('trustLayer');
  await guest.seesOwnHand();

  const before = account.gold;
  const { base } = guest.table!.room;
  await player.taps('btnQuit');
  await player.sees('强制离开会扣除金币，确定要退出？');
  await player.taps('确定');
  await guest.isBackInLobby();
  expect(account.gold).toBe(before - 9 * base);
  await player.sees(shortAmount(account.gold, 2));
});
