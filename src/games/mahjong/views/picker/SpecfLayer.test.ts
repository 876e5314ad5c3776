import { expect, it } from 'vitest';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { OWN, step } from '../../model/script.fixture';
import { ENUM_SPECF_POWER, ENUM_GAME_STEP as STEP } from '../../model/tiles/Constants';
import { textsIn, useSeatedTable } from '../seated.fixture';
import { receive } from '../table.fixture';

const {
  SPECF_POWER_ID_HAND: HAND,
  SPECF_POWER_ID_DANFANG: DRAW,
  SPECF_POWER_ID_WALL: WALL,
} = ENUM_SPECF_POWER;

const { pass, press, sent } = useSeatedTable();

async function offer(gameStep: number, nPower: number, nMahs: number[]): Promise<void> {
  receive(
    step(gameStep),
    new ML.msgSpecfData({ nCount: nMahs.length, nMahs }),
    new ML.msgSpecfPower({ nSeat: OWN, nPower }),
  );
  await pass(100);
}

async function pick(...tiles: number[]): Promise<void> {
  for (const tile of tiles) await press('specfMahsPanel', String(tile));
}

it('offers a kind until its last copy is picked, and sends a first draw only for one pick', async () => {
  await offer(STEP.GAME_STEP_SPECF_MAH, HAND | DRAW, [17, 17, 83, 18]);
  await pick(17);
  expect(textsIn('specfMahsPanel')).toEqual(['一万', '两万', '白板']);
  await pick(17);
  expect(textsIn('specfMahsPanel')).toEqual(['两万', '白板']);
  await press('btnDanFangMah');
  await press('btnHandMah');
  await pick(83);
  await press('btnDanFangMah');
  expect(sent(ML.msgSpecfHand)).toMatchObject([{ nSeat: OWN, nMahs: [17, 17] }]);
  expect(sent(ML.msgSpecfDanFang)).toMatchObject([{ nDanFang: 83 }]);
  await press('btnEndSpecf');
  expect(textsIn('specfLayer')).toEqual([]);
});

it('takes 17 picks for the wall, and leaves the request until the hand ends', async () => {
  await offer(STEP.GAME_STEP_PLAY_MAH, WALL, Array(20).fill(33));
  await pick(...Array(18).fill(33));
  await press('btnWallMah');
  await press('btnEndSpecf');
  expect(sent(ML.msgSpecfWall)).toMatchObject([{ nCount: 17 }]);
  expect(textsIn('specfLayer')).toEqual(['请求做牌']);
  receive(new ML.msgEndGame());
  expect(textsIn('specfLayer')).toEqual([]);
});
