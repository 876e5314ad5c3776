import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Button, Component, component, Label, localStore, type Node } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { DAY_MS } from '#framework/format/times';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { openLobby, tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { boxRoomRecordsKey, goldRecordsKey } from '#session/rooms/gameRecords';
import { UserData } from '#session/userData';
import { hallRecordController } from './hallRecordController';
import recordFriendInfoLayer from './RecordFriendInfoScreen';
import recordLayerBR from './RecordLayerBRScreen';
import recordLayerBR_skin from './RecordLayerBRSkinScreen';
import recordLayer from './RecordLayerScreen';
import recordLayerUC from './RecordLayerUCScreen';
import { boxRoomRecord, goldRecord } from './records.fixture';
import { shortScore } from './scores';

useHeadlessEngine();

const editions = [
  ['collection', { recordLayerBR, recordLayerUC }],
  ['skinned', { recordLayerBR: recordLayerBR_skin, recordLayerUC: recordLayer }],
] as const;

/** What the lobby is asked. */
let asked: unknown[][];

@activeUIEmit
@component('Hall')
class Lobby extends Component {
  override onListens(...message: unknown[]) {
    asked.push(message);
  }
}

beforeEach(() => {
  asked = [];
  muteConsole();
  vi.setSystemTime(new Date(2026, 4, 20, 15, 50));
  UserData.numid = 77;
});
afterEach(() => {
  pfbm.releaseAll();
  localStore.clear();
  vi.restoreAllMocks();
});

const store = (key: string, records: unknown) => localStore.setItem(key, JSON.stringify(records));

async function open(screens: Record<string, unknown>, name: string): Promise<Node> {
  openLobby(screens);
  canvas().addComponent(Lobby);
  lobbyGameListController.initLobbyGameList([42038, 42061]);
  pfbm.async().ui(outsideName(name)).show();
  await pass(300);
  return ui(name);
}

const textsOf = (screen: Node, name: string) =>
  screen
    .find('content')!
    .children.filter(({ active }) => active)
    .map(row => row.find(name)!.getComponent(Label)!.text);

it.each([
  [0, '0'],
  [10_000, '+10000'],
  [10_001, '+1.0万'],
  [-10_001, '-1.0万'],
  [12_345, '+1.2万'],
  [-25_000, '-2.5万'],
])('writes a result of %i as %s', (score, text) => {
  expect(shortScore(score)).toBe(text);
});

describe.each(editions)('the games at tables for gold, in the %s edition', (_, screens) => {
  it('are listed for a week, by game', async () => {
    const now = Date.now();
    store(goldRecordsKey(), [
      goldRecord({ winLost: 1, date: now - 7 * DAY_MS - 1000 }),
      goldRecord({ winLost: 2, date: now - 7 * DAY_MS }),
      goldRecord({ winLost: 3, gameid: 42061 }),
      goldRecord({ winLost: 4, gameid: 42059 }),
    ]);
    const screen = await open(screens, 'recordLayerUC');
    expect([textsOf(screen, 'LabelTotal'), screen.find('NoRecordSign')!.active]).toEqual([
      ['+2', '+3'],
      false,
    ]);
    expect(textsOf(screen, 'LabelDate')[1]).toBe('2026/05/20 15:50');
    const tabs = (screen.find('BtnContent') ?? screen.find('topToggleGroup'))!;
    expect(tabs.children).toHaveLength(3);
    await tap(tabs.children[2]);
    expect(textsOf(screen, 'LabelTotal')).toEqual(['+3']);
    await tap(tabs.children[0]);
    expect(textsOf(screen, 'LabelTotal')).toEqual(['+2', '+3']);
  });

  it('can be played again', async () => {
    store(goldRecordsKey(), [goldRecord()]);
    const screen = await open(screens, 'recordLayerUC');
    await tap(screen.find('BtnPlay')!);
    expect(asked.at(-1)!.slice(0, 3)).toEqual(['playFupan', goldRecord().fpFile, goldRecord()]);
  });

  it('are shown without records, and with a new one from the server', async () => {
    store(goldRecordsKey(), null);
    const screen = await open(screens, 'recordLayerUC');
    expect(screen.find('NoRecordSign')!.active).toBe(true);
    hallRecordController.respDownloadRecord({ index: 1, total: 1, data: JSON.stringify(goldRecord()) });
    expect([textsOf(screen, 'LabelTotal'), screen.find('NoRecordSign')!.active]).toEqual([['+240'], false]);
  });
});

it('lets some players move records, and after them everybody on the device', async () => {
  store(goldRecordsKey(), [goldRecord()]);
  const buttons = async () => {
    const screen = await open(editions[1][1], 'recordLayerUC');
    const shown = ['BtnUpRecord', 'BtnDownRecord'].map(
      name => screen.find('content')!.parent!.parent!.find(name)!.active,
    );
    pfbm.releaseAll();
    return shown;
  };
  expect(await buttons()).toEqual([false, false]);
  hallRecordController.recordNumid = '100000001,77';
  expect(await buttons()).toEqual([true, true]);
  hallRecordController.recordNumid = '';
  expect(await buttons()).toEqual([true, true]);
});

describe('a record from the server', () => {
  let requests: number[];
  beforeEach(() => {
    requests = [];
    const ask = (parameters: Record<string, unknown>) => void requests.push(Number(parameters.index));
    vi.spyOn(lobbyAwardController, 'onReqLobbyAward').mockImplementation(ask);
  });
  const piece = (index: number, total: number) => {
    const text = JSON.stringify(goldRecord());
    const length = Math.ceil(text.length / total);
    return { index, total, data: text.slice((index - 1) * length, index * length) };
  };

  it.each<[string, number, number[], number[]]>([
    ['in one piece', 1, [1], [0]],
    ['in three', 3, [1, 2, 3], [0, 1, 2]],
    ['asked for twice', 3, [1, 1, 2, 2, 3, 3], [0, 1, 1, 2]],
    ['begun anew', 3, [1, 2, 1, 3, 2, 3], [0, 1, 2, 1, 2]],
  ])('arrives %s', (_, total, arriving, asks) => {
    hallRecordController.reqDownloadRecord();
    for (const index of arriving) hallRecordController.respDownloadRecord(piece(index, total));
    expect([hallRecordController.getGoldRecords(), requests]).toEqual([[goldRecord()], asks]);
  });

  it.each(['null', '{', '{"gameid":42038}', '{"fpFile":[]}'])('is left out when it is %s', data => {
    hallRecordController.respDownloadRecord({ index: 1, total: 1, data });
    expect([localStore.getItem(goldRecordsKey()), vi.mocked(console.error).mock.calls.length]).toEqual([
      null,
      1,
    ]);
  });
});

describe('the private tables', () => {
  const yesterday = () => Date.now() - DAY_MS;

  it('of a day count from the newest one, which stands last', async () => {
    store(boxRoomRecordsKey(), [
      boxRoomRecord({ date: yesterday(), winLost: [[1, -1, 0, 0]], fpFile: [] }),
      boxRoomRecord({ roomid: '030001' }),
      boxRoomRecord({ roomid: '030002' }),
    ]);
    const screen = await open(editions[1][1], 'recordLayerBR');
    const rooms = () => [textsOf(screen, 'LabelID'), textsOf(screen, 'LabelRoomid')];
    expect(rooms()).toEqual([
      ['2', '1'],
      ['房间号030001', '房间号030002'],
    ]);
    expect(textsOf(screen, 'Label_Score')).toEqual(['+8', '+8']);

    const games = () =>
      screen
        .find('Content')!
        .children.filter(({ active }) => active)
        .map(game => game.find('BtnPlay')!.active);
    expect(games()).toEqual([true, false, true]);
    await tap(screen.find('btnDetail')!);
    await tap(screen.find('BtnPlay')!);
    expect(asked.at(-1)).toMatchObject(['playFupan', [1, 2], { roomid: '030001' }, 1]);

    await tap(screen.find('BtnLeft')!);
    expect([rooms(), games()]).toEqual([[['1'], ['房间号030127']], [false]]);
    await tap(screen.find('BtnLeft')!);
    expect(screen.find('LabelTips')!.active).toBe(true);
  });

  it('have a page each in the skinned edition, on which the own column stands out', async () => {
    const winLost = Array.from({ length: 7 }, () => [2, -2, 1]);
    const three = { name: ['甲', '乙', '丙'], numid: [5, 77, 6], winLost };
    store(boxRoomRecordsKey(), [boxRoomRecord({ ...three, date: new Date(2026, 4, 20, 9, 5).getTime() })]);
    const list = await open({ ...editions[1][1], recordFriendInfoLayer }, 'recordLayerBR');
    await tap(list.find('btnDetail')!);
    expect(pfbm.isShow('recordFriendInfoLayer')).toBe(false);
    await tap(list.find('summary')!);
    await pass(500);

    const page = ui('recordFriendInfoLayer');
    const columns = (name: string) =>
      [1, 2, 3, 4].map(no => page.find(name + no)!.getComponent(Label)!).filter(({ node }) => node.active);
    expect(textIn('recordFriendInfoLayer', 'timeLabel')).toBe('2026-5-20 9:5');
    expect(columns('scoresLabel').map(({ text }) => text)).toEqual(['14', '-14', '7']);
    expect(columns('LabelScore').map(({ color }) => color)).toEqual(['#000000', '#924614', '#000000']);
    expect(textsOf(page, 'LabelRound').at(-1)).toBe('第7局');
    await tap(page.find('content')!.children[2].find('BtnPlay')!);
    expect(asked.at(-1)).toMatchObject(['playFupan', [3], { roomid: '030127' }, 3]);
  });

  it.each([
    ['collection', editions[0][1], '2026/05/14', '2026/05/15'],
    ['skinned', editions[1][1], '2026/05/13', '2026/05/14'],
  ])('can be looked at as far back as the %s edition goes', async (_, screens, first, second) => {
    const screen = await open(screens, 'recordLayerBR');
    const day = () => textIn('recordLayerBR', 'LabelDate');
    const ways = () =>
      ['BtnLeft', 'BtnRight'].map(name => screen.find(name)!.getComponent(Button)!.interactable);
    await tap(screen.find('BtnRight')!);
    expect([day(), ways()]).toEqual(['2026/05/20', [true, false]]);
    for (let i = 0; i < 9; i++) await tap(screen.find('BtnLeft')!);
    expect([day(), ways()]).toEqual([first, [false, true]]);
    await tap(screen.find('BtnRight')!);
    expect(day()).toBe(second);

    pfbm.async().hideTopPfb();
    await pass(50);
    pfbm.async().ui('recordLayerBR').show();
    await pass(300);
    expect(day()).toBe('2026/05/20');
  });
});
