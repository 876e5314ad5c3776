import { expect, it } from 'vitest';
import { pointer, toScene, worldBox } from '#engine';
import { pass } from '#engine/testing';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { GlobalData } from '#framework/config/globalData';
import { pfbm } from '#framework/ui/pfbm';
import { stepOf, writeReplay } from '#games/common/model/replay/writeReplay';
import { tap, ui } from '#lobby/base/boxes/screens.fixture';
import '#lobby/base/identity/levelConfig';
import '#lobby/base/identity/lobbyHeadController';
import { useCardClient } from '../../client.fixture';
import { tableController } from '../../model/controllers/tableController';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { SEATS } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { table } from '../../model/table/table';
import { deal, hand, ME, OWN, play, seating } from '../../script.fixture';
import buttonLayer from '../buttons/ButtonLayerScreen';
import playerInfoPanel from '../detail/PlayerInfoPanelScreen';
import { showPlayerDetail } from '../detail/showPlayerDetail';
import dealCardLayer from '../hand/DealCardLayerScreen';
import boxRoomInfo from '../privateRoom/BoxRoomInfoScreen';
import { isShown, nodeAt, textAt } from '../scene/onScreen.fixture';
import { headSpots } from '../spots';
import fupanPanel from './FupanPanelScreen';

const test = useCardClient({ fupanPanel, boxRoomInfo, buttonLayer, dealCardLayer, playerInfoPanel });

/** After each of its moves the own hand is one card shorter. */
const CARDS = Array.from({ length: 12 }, (_, i) => i + 1);
const turns = CARDS.flatMap((_, i) => [new GL.msgOpenCard(), hand(OWN, CARDS.slice(i + 1))]);
const messages = [...seating({}, [0, 1, OWN, 3]).slice(0, -1), ...deal(CARDS), ...turns];
const FILE = [
  ...writeReplay(
    42038,
    messages.map(message => stepOf(message)),
  ),
];

const press = (name: string) => tap(ui('fupanPanel').find(name)!);
const held = () => TableData.getHandCards(0).length;
const isPlaying = () => ui('fupanPanel').find('puaseBtn')!.active;

async function watch(file: number[]): Promise<void> {
  GlobalData.setFupanData(file, { gameid: 42059, basescore: 30 }, 0);
  await test.client.enter(ME);
}

it('waits at the deal, seen from the own seat, then plays at the chosen speed and begins again', async () => {
  await watch(FILE);
  await pass(3000);
  expect([TableData.getSelf().numid, held(), TableData.getBase(), pfbm.isShow('menuLayer')]).toEqual([
    ME.numid,
    12,
    30,
    false,
  ]);

  await press('playBtn');
  await pass(2100);
  await press('puaseBtn');
  await pass(3000);
  expect(held()).toBe(9);

  for (let i = 0; i < 4; i++) await press('Button_Right');
  await press('playBtn');
  await pass(1100);
  expect([held(), isPlaying()]).toEqual([1, false]);

  for (let i = 0; i < 4; i++) await press('Button_Left');
  await press('Button_Replay');
  expect([held(), isPlaying()]).toEqual([12, true]);
  await pass(1100);
  expect(held()).toBe(11);
});

it('goes to where its bar is tapped, and shows the effects of the last play alone', async () => {
  const bombs = [0, 1, OWN, 3].flatMap((seat, i) => [
    new GL.msgPower({ sTurn: i + 1, sPowerSeat: seat, sPrePowerSeat: seat }),
    Object.assign(play(seat, Array(4 + i).fill(i + 1)), { sCardType: 401 + 100 * i }),
  ]);
  const own = hand(OWN, [3, 3, 3, 3, 3, 3, 9]);
  await watch([
    ...writeReplay(
      42038,
      [...messages.slice(0, -turns.length), own, ...bombs, new GL.msgOpenCard()].map(m => stepOf(m)),
    ),
  ]);
  const goTo = async (share: number) => {
    test.client.forget();
    const { x, y } = toScene(ui('fupanPanel').find('track')!, { x: share * 288, y: -10 });
    pointer('start', 1, x, y);
    pointer('end', 1, x, y);
    await pass(500);
    const blasts = test.client.toldTo('effectLayer').filter(([event]) => event === 'showBomb');
    return [
      held(),
      blasts.map(([, seat]) => seat),
      SEATS.map(seat => TableData.getGroupOutCard(seat).length),
    ];
  };
  expect(await goTo(1)).toEqual([1, [1], [1, 1, 1, 1]]);
  expect(await goTo(0.5)).toEqual([7, [3], [0, 0, 1, 1]]);
  await goTo(0.75);
  expect(['dealBtnLayer', 'btnLayer', 'readyNode'].filter(name => isShown('buttonLayer', name))).toEqual([]);
});

it("leaves a player's details their close button", async () => {
  await watch(FILE);
  headSpots.note(1, { x: 592, y: 92 });
  showPlayerDetail(1);
  await pass(500);
  const { x, y, width, height } = worldBox(nodeAt('playerInfoPanel', 'btnClose'));
  for (const phase of ['start', 'end'] as const) pointer(phase, 1, x + width / 2, y + height / 2);
  expect(isShown('playerInfoPanel')).toBe(false);
});

it('shows no fee of the table at which the player sat before', async () => {
  table.lasting.gameZhang.servicePay = 300;
  await watch(FILE);
  expect(TableData.getGameZhang().servicePay).toBe(0);
});

it("names a private room's replayed round, away from the bar", async () => {
  const steps = [...seating({ nBoxMode: 1, nMaxRound: 8 }), ...deal(CARDS), ...turns].map(message =>
    stepOf(message),
  );
  GlobalData.setFupanData([...writeReplay(42038, steps)], { gameid: 42038 }, 3);
  await test.client.enter(ME);
  await pass(100);
  expect([textAt('labelRound'), nodeAt('roomPlate').x < 0]).toEqual(['局数：3/8', true]);
});

it.each([
  ['whole', FILE],
  ['cut', FILE.slice(0, -20)],
  ['strange', [1, 2, 3]],
])('with a %s file sends nothing, and can be closed', async (_, file) => {
  await watch(file);
  await press('Button_Replay');
  tableController.sendReady();
  await test.client.pass(3000);
  await press('Button_Close');
  await test.client.pass(100);
  expect([getSceneName(), TableData.isFupanMode(), test.client.sent]).toEqual(['hall', false, []]);
});
