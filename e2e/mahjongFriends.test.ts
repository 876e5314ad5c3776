import { describe, expect, it, vi } from 'vitest';
import { fixDeal } from '../practice/tables/mahjong/fixDeal.fixture';
import { fanStories } from '../practice/tables/mahjong/rules/fixedHands.fixture';
import { PatientClock, until } from './atTable';
import { useBrowser } from './browser';
import { reads } from './loggingIn';
import { MahjongPlayer, QUICK } from './mahjongTable';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ pace: QUICK, clock: new PatientClock() });

/** Across from the host, where no two ways of counting the seats agree. */
const FRIENDS_SEAT = 2;
/** For so many ms after a press the exit button takes no other. */
const EXIT_PAUSE = 1000;

/** A table at which everybody begins with 40 points. The friend deals, and his first draw wins 64 from each. */
async function meet(): Promise<MahjongPlayer[]> {
  const { world } = servers.gateway;
  fixDeal(world, fanStories.三豪华清七对, FRIENDS_SEAT);
  const host = await MahjongPlayer.inLobby(world);
  const friend = await MahjongPlayer.inLobby(world);
  for (const name of ['好友', 'btnCreate', '42092', '40片', 'btnCreate']) await host.player.taps(name);
  await host.player.sees('复制房号');
  const table = host.table!;
  vi.spyOn(table, 'sit').mockImplementation(player => !!(table.seats[FRIENDS_SEAT] = player));
  await friend.player.taps('好友');
  for (const digit of table.code) await friend.player.taps(`Button_${digit}`);
  await friend.player.taps('Button_Confirm');
  await until(() => friend.table);
  await host.player.taps('startBtn');
  await friend.player.sees(`房号：${table.code}`);
  await friend.player.sees('btn_hu');
  return [host, friend];
}

describe('two friends at a private mahjong table', () => {
  it('chat, throw a prop, play to the totals, and watch the hand again', async () => {
    const [host, friend] = await meet();
    const bothSee = async (name: string, act: () => Promise<void>) => {
      await Promise.all([host.player.sees(name), friend.player.sees(name), act()]);
    };
    for (const name of ['talkBtn', '常用']) await host.player.taps(name);
    await bothSee('talkBg', () => host.player.taps('今朝手气木佬佬好'));

    for (const name of ['talkBtn', '表情', '莲宝']) await friend.player.taps(name);
    await bothSee('emotion', () => friend.tapsOneOf('emoItem', 'content', 0));

    await host.tapsOneOf('Button', 'playerNode_3', 0);
    await bothSee('txtCharm', () => host.player.taps('1000'));
    expect(host.account.gold).toBe(285_500);

    await friend.claims('hu');
    for (const { player } of [host, friend]) {
      await player.sees('totalResult');
      await player.sees('局数：1');
    }
    await host.player.page.close();
    await friend.player.taps('btnBackMain');
    await friend.isBackInLobby();

    for (const name of ['好友', '战绩', 'btnDetail', 'BtnPlay', 'playBtn']) await friend.player.taps(name);
    await friend.player.sees('三豪华清七对 x32倍');
    await friend.player.taps('Button_Replay');
    await friend.player.seesNo('三豪华清七对 x32倍');
    await friend.player.sees('startGameAni');
    await friend.player.taps('Button_Close');
    await friend.isBackInLobby();
  });

  it('go on after a refused vote, and part after an agreed one', async () => {
    const [host, friend] = await meet();
    const vote = async (answer: string) => {
      await host.player.taps('exitBtn');
      await host.player.taps('确定');
      await reads(friend.player, '提前散桌请求');
      await friend.player.taps(answer);
    };
    await vote('取消');
    await reads(host.player, '不同意散桌');
    await host.player.taps('确定');
    await host.player.seesNo('messageBox1');
    expect(host.hand?.phase.is).toBe('turn');

    await host.player.page.waitForTimeout(EXIT_PAUSE);
    await vote('确定');
    for (const each of [host, friend]) {
      await reads(each.player, '成功散桌');
      await each.player.taps('确定', 'btnBackMain');
      await each.isBackInLobby();
    }
  });
});
