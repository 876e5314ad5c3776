import { sample } from '#gallery/sample';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { InfiniteGoldGuide } from './infiniteGoldViews';

const at = (hour: number): number => new Date(2025, 5, 1, hour).getTime() / 1000;

export const hourly = sample('hourLoginAward', {
  before() {
    lobbyAwardController.saveData('respSkHourLoginInfo', [
      { starttime: at(11), endtime: at(13), state: 1, award: 2000 },
      { starttime: at(18), endtime: at(20), state: 0, award: 3000 },
    ]);
  },
});

export const lucky = sample('loginLuckAward', {
  before() {
    HallData.setLobbyVipLv(3);
    HallData.setBrokenData({ nBAward: 3000, nNextAward: 5000 });
  },
});

export const posters = sample(['infiniteGold', 'infiniteGoldGuide']);

export const gold = sample('infiniteGoldGuide', {
  show: ({ view }) => view(InfiniteGoldGuide).showByType(2),
});
