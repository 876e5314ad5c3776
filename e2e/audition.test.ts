import { expect, it } from 'vitest';
import { RoomFlag } from '#session/rooms/roomCodes';
import { dealNext, QUICK_WIN } from '../practice/tables/shuangkou/deals.fixture';
import { PatientClock } from './atTable';
import { useBrowser } from './browser';
import { newCardPlayer } from './cardTable';
import { LeakWatch } from './leaks';
import { fill, reads } from './loggingIn';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ pace: 0.05, clock: new PatientClock() });

const [NAME, MOBILE, STREET] = ['林小岚', '13800001234', '湖滨路8号'];

it('signs up, wins a hand, finds its points on the boards and claims the new-star prize', async () => {
  const { world } = servers.gateway;
  const leaks = new LeakWatch(world);
  const guest = await newCardPlayer(world);
  const { player, account } = guest;
  const openStage = () => player.taps('gameBtn1', 'Toggle42059', 'auditionBtn');
  const showsOwnScore = (texts: string) =>
    player.page.waitForFunction(wanted => window.inspector.texts().join().includes(wanted), texts);

  await openStage();
  await player.taps('btnApply');
  await fill(player, 'editBoxName', NAME, MOBILE, '浙江省', '杭州市', STREET);
  await player.taps('btnConfirm');
  await reads(player, '初始积分10000分');
  await player.taps('确定');

  dealNext(world, QUICK_WIN);
  await player.taps('去比赛');
  await guest.isOnTurnWith(27);
  expect(guest.table!.room.flag).toBe(RoomFlag.audition);
  await player.sees('10000');
  await guest.playsOutByHints();
  await player.sees('+400');
  await player.sees('10400');
  await player.taps('btnQuit');
  await guest.isBackInLobby();

  const { gold } = account;
  await openStage();
  await player.taps('领取奖励');
  await reads(player, '金币x3万');
  await player.taps('点击任意位置退出');
  await player.sees('去比赛');
  await showsOwnScore('年度榜积分,10400,');
  await player.taps('月榜');
  await showsOwnScore('月度榜积分,400,');
  await player.sees('领取奖励');
  expect(account.gold - gold).toBe(30_000);
  await leaks.expectNoneOf(NAME, MOBILE, STREET);
});
