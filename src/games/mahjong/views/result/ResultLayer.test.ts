import { expect, it, vi } from 'vitest';
import { sound } from '#framework/sound/sound';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { GameProtocol } from '#net/game/GameProtocol';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';
import { tell } from '../../model/bus';
import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { BAO_TOU, SEVEN_PAIRS } from '../../model/rules/MahFan';
import { SoundConfig } from '../../model/sounds/SoundConfig2';
import { ENUM_SDMFTID } from '../../model/tiles/fanIds';
import { tiles } from '../../model/tiles/tiles.fixture';
import { games, PRIVATE_RULE } from '../privateRoom/privateRoom.fixture';
import { isSeen, nodeAt, textsIn, useSeatedTable } from '../seated.fixture';
import { receive, resumedHand, seatAt } from '../table.fixture';
import { MID_HAND } from '../tableStories.fixture';
import { CardMj } from '../tiles/CardMj';
import { byView, KONG_HAND, settled, win } from './results.fixture';

const { pass, press, sent } = useSeatedTable();

const PLAIN = [ENUM_SDMFTID.MFTID_PING_HU_2];
const SCORES = [-100_000, 123_456, 0, -23_456];

async function endHand(...messages: Parameters<typeof receive>): Promise<void> {
  receive(...resumedHand(MID_HAND), ...messages);
  for (let waited = 0; waited < 6000 && !isSeen('NodeActive'); waited += 250) await pass(250);
}

it('shows the winner first, then the others by server seat', async () => {
  // One of them stands in both lists.
  const liability = {
    cbnum: 2,
    ncbSeat: [seatAt(0), seatAt(3)],
    fcbnum: 1,
    nfcbSeat: [seatAt(3), 0, -1, -1],
  };
  await endHand(
    ...win(1, [BAO_TOU[1]], KONG_HAND),
    new GL.msgChengbao_Fchengbao(liability),
    ...settled(SCORES),
  );
  expect([0, 1, 2, 3].map(row => textsIn(`NodePlayer_${row}`))).toEqual([
    ['小桥流水', '下家', '+12.3万', '财飘 x4倍'],
    ['荷塘月色', '对家', '0'],
    ['湖心老叶', '上家', '反承包', '-23456'],
    ['采莲人', '本家', '承包', '-10万'],
  ]);
  const looks = nodeAt('NodeCard')
    .getComponentsInChildren(CardMj)
    .map(({ look }) => look);
  expect(looks.slice(0, 4).map(({ pose }) => pose)).toEqual(['back', 'back', 'back', 'lie']);
  expect(looks.slice(-2).map(({ tile }) => tile)).toEqual(tiles('22z'));
});

it.each([
  [0, PLAIN, SoundConfig.AUDIO_EFFECT_TPMJ_HU_1X],
  [0, [SEVEN_PAIRS[3]], SoundConfig.AUDIO_EFFECT_TPMJ_HU_8X],
  [2, [SEVEN_PAIRS[3]], SoundConfig.AUDIO_EFFECT_TPMJ_LOSE],
])('sounds a win of view %i with %j as %s', (view, fans, effect) => {
  receive(...resumedHand(MID_HAND), ...win(view, fans, KONG_HAND), ...settled(SCORES));
  expect(sound.playEffect).toHaveBeenCalledWith(effect, false, '42092');
});

it('gives an unknown fan a title', async () => {
  await endHand(...win(0, [4711], KONG_HAND), ...settled(SCORES));
  expect(textsIn('Label_winRule')).toEqual(['胡了']);
});

it('goes on to the next hand', async () => {
  await endHand(...win(0, PLAIN, KONG_HAND), ...settled(SCORES));
  await press('Btn_Start');
  expect([sent(FW.msgPlayerStart).length, isSeen('resultLayer')]).toEqual([1, false]);
});

it('really asks for another table in the desktop shell', async () => {
  await endHand(...win(0, PLAIN, KONG_HAND), ...settled(SCORES));
  const shell = vi.spyOn(protocolManager, 'desktopShell', 'get').mockReturnValue(true);
  tell('resultLayer', 'showBtn');
  shell.mockRestore();
  await press('Btn_Change');
  expect([sent(GameProtocol.ReqPlayerAct).length, sent(FW.msgPlayerStart).length]).toEqual([1, 0]);
});

it("lists the winner's bonuses, and nobody else's", async () => {
  const bonus = new GL.msgExtraBonus({
    nVipBonus: byView([1200, 0, 0, 0]),
    nHeadBonus: byView([0, 70, 0, 0]),
  });
  await endHand(...win(0, PLAIN, KONG_HAND), bonus, ...settled(SCORES));
  await press('infoBtn');
  expect(nodeAt('bonus', 'bubbleBody').children[0].children).toHaveLength(1);
});

it('is over at once after an escape on a hidden page', async () => {
  receive(...resumedHand(MID_HAND), ...settled(SCORES, seatAt(1)));
  vi.spyOn(UserData, 'isBackground', 'get').mockReturnValue(true);
  tell('resultLayer', 'setActive', true);
  expect([isSeen('resultLayer'), isSeen('startBtn')]).toEqual([false, true]);
});

it("leads from a private room's last hand to its totals and back", async () => {
  receive(PRIVATE_RULE, games(7, 8));
  await endHand(...win(0, PLAIN, KONG_HAND), ...settled([3, -1, -1, -1], -1, games(8, 8)));
  await press('Btn_TotalResult');
  expect(textsIn('playerHeads_2')).toEqual(['采莲人', '+121', '大赢家']);
  expect(textsIn('playerHeads_0')).toEqual(['荷塘月色', '-31']);
  await press('totalResult', 'btnBack');
  await pass(2500);
  expect([isSeen('totalResult'), isSeen('NodeActive')]).toEqual([false, true]);
});

it('takes the totals off the table when the next game begins', async () => {
  receive(PRIVATE_RULE, games(7, 8));
  await endHand(...win(0, PLAIN, KONG_HAND), ...settled([3, -1, -1, -1], -1, games(8, 8)));
  await pass(2500);
  expect(isSeen('totalResult')).toBe(true);
  receive(...resumedHand(MID_HAND));
  expect(isSeen('totalResult')).toBe(false);
});
