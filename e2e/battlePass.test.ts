import { expect, it } from 'vitest';
import { shortAmount } from '#framework/format/amounts';
import { countOf, propsOf } from '../practice/gateway/props';
import { dealNext, QUICK_WIN } from '../practice/tables/shuangkou/deals.fixture';
import { PatientClock } from './atTable';
import { useBrowser } from './browser';
import { newCardPlayer } from './cardTable';
import { reads } from './loggingIn';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ pace: 0.05, clock: new PatientClock() });

const DOUBLE_CARD = 120350;

it('signs in, plays a hand, claims, and buys the pass and a level', async () => {
  const guest = await newCardPlayer(servers.gateway.world);
  const { player, account } = guest;
  const taps = async (name: string) => {
    await player.sees(name);
    await player.seesNo('waitingLayer');
    await player.taps(name);
  };
  const takesReward = async (caption: string) => {
    await reads(player, caption);
    await taps('点击任意位置退出');
    await player.seesNo('恭喜获得');
    for (const amount of [account.gold, account.diamonds]) await player.sees(shortAmount(amount, 2));
  };

  dealNext(account.world, QUICK_WIN);
  await player.taps('快速开始');
  await guest.isOnTurnWith(27);
  await guest.playsOutByHints();
  await player.sees('resultLayerNew');
  await player.taps('btnQuit');
  await guest.isBackInLobby();

  await taps('kouShenActNode');
  await taps('获取经验');
  await reads(player, '任意金币场完成3局(1/3)');
  await taps('每日签到');
  await takesReward('经验x300');

  await taps('leftBtn0');
  await taps('一键领取');
  await takesReward('金币x');

  await taps('Button_shop');
  await taps('128元');
  await taps('开心收下');
  const cards = countOf(propsOf(account), DOUBLE_CARD);
  await taps('一键领取');
  await takesReward('断桥残雪 30天');
  expect(countOf(propsOf(account), DOUBLE_CARD)).toBeGreaterThan(cards);

  const { diamonds } = account;
  await taps('Button_shopJY');
  await taps('40钻石购买');
  await reads(player, '购买成功');
  await player.sees(String(diamonds - 40));
});
