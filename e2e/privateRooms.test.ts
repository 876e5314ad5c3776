import { expect, it } from 'vitest';
import { dealNext, QUICK_WIN } from '../practice/tables/shuangkou/deals.fixture';
import { PatientClock } from './atTable';
import { type Player, useBrowser } from './browser';
import { CardPlayer, newCardPlayer } from './cardTable';
import { reads } from './loggingIn';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ pace: 0.05, clock: new PatientClock() });

/** Private tables with two wild jokers are kind 3. */
const numberOf = ({ table }: CardPlayer) => `03${String(table!.number).padStart(3, '0')}${table!.password}`;

/** The table cuts the names of guests, so that they all read alike. */
async function visitFriends(nickname: string): Promise<CardPlayer> {
  const guest = await newCardPlayer(servers.gateway.world);
  guest.account.nickname = nickname;
  await guest.player.taps('好友');
  return guest;
}

async function openTable(rounds: string): Promise<CardPlayer> {
  const owner = await visitFriends('阿明');
  await owner.player.taps('btnCreate');
  await owner.player.sees('createBoxRoom');
  await owner.player.taps(rounds);
  await owner.player.taps('btnCreate');
  await owner.player.sees('开始');
  return owner;
}

async function joinTable(player: Player, number: string): Promise<void> {
  for (const digit of number) await player.taps(`Button_${digit}`);
  await player.sees(number);
  await player.taps('Button_Confirm');
}

async function confirms(player: Player, text: string): Promise<void> {
  await reads(player, text);
  await player.taps('确定');
  await player.seesNo('messageBox1');
}

it('brings friends to one table by its number, until its owner dismisses it', async () => {
  const owner = await openTable('8局');
  expect(owner.table?.rule).toContain('gametype=3;gamezhang=3;MBR=8;');
  const number = numberOf(owner);
  await owner.player.sees(`房号：${number}`);

  const friend = await visitFriends('小芳');
  await joinTable(friend.player, `${number.slice(0, -1)}${(Number(number.at(-1)) + 1) % 10}`);
  await confirms(friend.player, '该房间不存在');
  // The lobby takes a second try within one second for a double tap, and no person types so fast.
  await friend.player.page.waitForTimeout(1000);
  await joinTable(friend.player, number);
  await friend.player.sees('阿明');
  await owner.player.sees('小芳');

  await owner.player.taps('btnDisMiss');
  await reads(friend.player, '房主解散房间');
  for (const each of [owner, friend]) await each.isBackInLobby();
});

it('plays on after a refused dismissal, up to the final board', async () => {
  const owner = await openTable('4局');
  const friend = await visitFriends('小芳');
  await joinTable(friend.player, numberOf(owner));
  // Else the owner's start would give the friend's seat to a computer.
  await friend.player.sees('开始');
  const both = [owner, friend];

  for (const round of [1, 2, 3, 4]) {
    dealNext(servers.gateway.world, QUICK_WIN);
    for (const { player } of both) await player.taps(round === 1 ? '开始' : '继续游戏');
    await owner.isOnTurnWith(27);
    await Promise.all(both.map(each => each.playsOutByHints()));
    if (round > 1) continue;
    await owner.player.sees('局数：1/4');
    await owner.player.taps('btnDisMiss');
    await owner.player.taps('确定');
    await reads(friend.player, '阿明发起解散房间，是否同意');
    await friend.player.taps('取消');
    for (const { player } of both) await confirms(player, '小芳拒绝解散房间');
  }

  for (const each of both) {
    await each.player.sees('总 战 绩');
    await each.player.sees('胜负局数：4胜0负');
    await each.player.taps('返回大厅');
    await each.isBackInLobby();
  }
});
