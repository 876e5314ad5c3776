import { beforeEach, expect, it, vi } from 'vitest';
import { later } from '#engine';
import * as remote from '#engine/assets/remote';
import { setGameListConfig } from '#lobby/base/data/gameList';
import { openFeature } from '#lobby/base/screens/openFeature';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { isOpen, play, press, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import activityLayer from './ActivityLayerScreen';
import { activityController } from './activityController';
import { adsIn, readAdGroups } from './ads';

const SCREEN = 'activityLayer';
useLobby({ activityLayer });
beforeEach(() => setGameListConfig([{ gameid: 42038 }]));

async function fetchAds() {
  activityController.getAnnounceList();
  await play();
  return activityController.getActivityHttpInfo('actInfo');
}

it('counts an activity as new until it is looked at, and leads to what it advertises', async () => {
  const counts: unknown[] = [];
  activityController.follow({ className: 'test' }, { activityRedPoint: count => counts.push(count) });
  await fetchAds();
  openFeature(SCREEN);
  await press(SCREEN, '幸运宝盒');
  await play();
  expect(counts).toEqual([3, 2, 1]);
  expect(textsIn(SCREEN)).toEqual(['活动中心', '双扣争霸', '钻石商城', '新', '幸运宝盒', '限时']);

  const jump = vi.spyOn(lobbyToolUtil, 'jumpOtherLayer').mockReturnValueOnce(false).mockReturnValueOnce(true);
  await press(SCREEN, 'pic');
  expect(isOpen(SCREEN)).toBe(true);
  await press(SCREEN, 'pic');
  expect(isOpen(SCREEN)).toBe(false);
  expect(jump.mock.lastCall?.[0].classfunc).toBe('luckyBoxLayer');
  await fetchAds();
  expect(counts.at(-1)).toBe(1);
});

it('waits for a poster only as long as it can come', async () => {
  vi.spyOn(remote, 'loadRemotePicture').mockImplementation((_, done) => later(() => done(new Error('gone'))));
  await fetchAds();
  openFeature(SCREEN);
  await play(200);
  await until(() => !ui(SCREEN).find('loading')!.active);
});

it('hides the ad of a game that the lobby lacks, and finds the posters of the others', async () => {
  setGameListConfig([]);
  const ads = await fetchAds();
  expect(ads.map(({ name }) => name)).toEqual(['钻石商城', '幸运宝盒']);
  for (const { imgurl, name } of ads) expect(await (await fetch(imgurl!)).text()).toContain(name);
});

it.each([
  ['no game', 'classfunc=[[Task]];', 0, []],
  ['only the game of an activity', 'actgameid=42038;urlImage=[[a]];', 0, ['a.jpg']],
  ['a malformed text', 'gameid=42108;urlImage=[[a', 0, []],
  ['the first of two pictures', 'gameid=42108;urlImage=[[a#b]];', 0.49, ['a.jpg']],
  ['the second', 'gameid=42108;urlImage=[[a#b]];', 0.5, ['b.jpg']],
  ['an empty name', 'gameid=42108;urlImage=[[a#]];', 0.5, ['']],
])('reads an ad with %s', (_, cmddata, chance, pictures) => {
  const sound = { cmddata: 'gameid=1;urlImage=[[z]];' };
  const groups = readAdGroups([{ position: 'Lobby.Activity', ads: [{ cmddata }, sound] }]);
  const ads = adsIn(groups, 'actInfo', () => chance);
  expect(ads.map(({ imgurl }) => imgurl?.split('/').at(-1))).toEqual([...pictures, 'z.jpg']);
});
