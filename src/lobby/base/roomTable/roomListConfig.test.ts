import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GameConfig } from '#framework/config/gameConfig';
import { clone } from '#framework/util/values';
import type { TreeNode } from '#net/roomTree/treeFile';
import { RoomListConfig } from './roomListConfig';

const { getRoomListConfig, getRoomListConfigTemp, setRoomListConfigTemp, treeDataToRoomList } =
  RoomListConfig;

type Texts = Record<string, string>;
const room = (ext: Texts, children?: TreeNode['children']): TreeNode => ({ ext, children });
const game = (id: string, ...rooms: TreeNode[]): TreeNode => ({
  ext: { id, name: `game ${id}` },
  children: rooms,
});
const convert = (...games: TreeNode[]) => treeDataToRoomList({ children: games }).roomListInfo;
const only = (ext: Texts, children?: TreeNode['children']) =>
  convert(game('7', room(ext, children))).info[7].data[0];

beforeEach(() => {
  GameConfig.value = 2;
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  setRoomListConfigTemp({ info: {}, Friend: {} });
});

describe('a room of the tree', () => {
  it('has numbers, lists and texts', () => {
    const ext = { gameid: '7', name: '初级房', maxscore: '8e3', tag: 'null', roomId: '[4064]', group: '2' };
    expect(only(ext)).toEqual({
      gameId: 7,
      name: '初级房',
      maxscore: 8000,
      tag: null,
      roomId: [4064],
      group: 2,
    });
  });

  it.each([
    [{ randPeople: '2000' }, [2000]],
    [{ randPeople: '[1,2]', randPeopleMin: '0', randPeopleMax: '1500' }, [1, 2]],
    [{ randPeopleMin: '1000', randPeopleMax: '1500' }, [1000, 1500]],
  ])('with %j seems to hold %j more players', (ext, span) => {
    expect(only(ext as Texts).randPeople).toEqual(span);
  });

  it('pairs the ids of its servers by position', () => {
    const servers: TreeNode[] = [
      { ext: { roomid: '4064', appid: '4064' } },
      { ext: { roomId: '0', appId: '4065', ip: '9' } },
    ];
    expect(only({ roomId: '[1]' }, servers)).toEqual({ roomId: [4064], appId: [4064, 4065] });
  });
});

describe('of two rooms with one name and group', () => {
  const twins = (id: string, ...versions: (string | undefined)[]) => {
    const rooms = versions.map((version, i) =>
      room({
        name: '普通房',
        group: i ? '2' : '"2"',
        base: `${i}`,
        ...(version && { roomDataTypeAB: version }),
      }),
    );
    return convert(game(id, ...rooms, room({ name: '普通房', group: '1', base: '9' }))).info[id].data;
  };

  it.each([
    ['production', 2, '42038', [undefined, undefined], 0],
    ['production', 2, '42038', ['1', '1'], 1],
    ['development', 1, '42038', ['1', '0'], 0],
    ['development', 1, '42038', [undefined, '1'], 1],
    ['development', 1, '42061', [undefined, '1'], 0],
  ] as const)('%s (%i) keeps for game %s with versions %j number %i', (_, stage, id, versions, kept) => {
    GameConfig.value = stage;
    expect(twins(id, ...versions).map(({ base }) => base)).toEqual([kept, 9]);
  });
});

it('takes games over in place, and keeps those that a tree lacks', () => {
  const table = getRoomListConfigTemp();
  convert(game('7', room({ name: 'a' })), game('8', room({ name: 'b', boxRoomIndex: '0' })));
  convert(game('7'), { ext: { name: 'nameless' } });
  expect(table).toEqual({
    info: { 7: { gameid: '7', name: 'game 7', data: [] }, 8: { gameid: '8', name: 'game 8', data: [] } },
    Friend: { 0: { name: 'b', boxRoomIndex: 0 } },
  });
  expect(console.log).toHaveBeenCalledExactlyOnceWith('treeDataToRoomList not ext:', '1');
});

it('reads the settings of the lobby, whatever the popup lists hold', () => {
  const ext = { popAd: '["popUpLayer"]', popOther: '["daily', popActive: '5', popMax: '2' };
  expect(treeDataToRoomList({ ext }).extRespData).toEqual({
    popAd: ['popUpLayer'],
    popOther: [],
    popActive: [],
    popMax: '2',
  });
  expect(console.error).toHaveBeenCalledTimes(2);
});

it('has rooms of its own for the test servers', () => {
  GameConfig.value = 0;
  setRoomListConfigTemp(clone(getRoomListConfig()));
  expect(treeDataToRoomList({})).toEqual({ roomListInfo: getRoomListConfig(), extRespData: {} });
});
