import { GameConfig } from '#framework/config/gameConfig';
import { HOUR } from '#framework/format/times';
import { fillRooms } from '#gallery/rooms';
import { type Sample, sample } from '#gallery/sample';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { UserData } from '#session/userData';
import { LeftPanelView } from '../panels/left/leftPanelView';
import { TopPanelView } from '../panels/top/topPanelView';
import { LobbyScene } from './lobbyScene';

const PRODUCTION = 2;

const usual = sample('hall', {
  before() {
    fillRooms();
    const { value } = GameConfig;
    // Every other lobby shows its frame rate.
    GameConfig.value = PRODUCTION;
    return () => Object.assign(GameConfig, { value });
  },
  async show({ view, pass }) {
    await pass(100);
    // No server will send what it would soon be seen to wait for.
    view(LobbyScene).unschedule();
    const top = view(TopPanelView);
    top.updateUserGoldInfoUI({ sr: Number(UserData.sr) });
    top.updateUserYbInfoUI(360);
    top.updateVipInfo({ awardState: 0, lv: 3 });
  },
});

export default usual;

/** With so many games that not all have a tile. */
const withGames = (count: number): Sample => ({
  ...usual,
  before() {
    const undo = usual.before?.();
    const games = HallData.getGameListConfig().map(({ gameid }) => gameid);
    const others = Object.keys(GameInfoList).filter(id => !games.includes(Number(id)));
    lobbyGameListController.initLobbyGameList([...games, ...others.reverse()].slice(0, count));
    return undo;
  },
});
export const six = withGames(6);
export const eight = withGames(8);

const offered = ['luckyBoxBtn', 'treasureBtn', 'attractTaskBtn', 'kouShenActNode', 'firstChargeNode'];

/** A day on which much is going on. */
export const busy = sample('hall', {
  ...usual,
  async show(stage) {
    await usual.show?.(stage);
    const now = Math.floor(Date.now() / 1000);
    stage
      .view(LeftPanelView)
      .hears()
      .getFirstAwardInfo({
        code: 0,
        data: { countdown: 71 * HOUR, isGet: 0, redDot: 1, sTime: 0, eTime: 0, noPopup: false },
      });
    const top = stage.view(TopPanelView).hears();
    top.showShakeCountDown(true, 600);
    top.setUpdateAiHeadTipVisible(true);
    lobbyAwardController.HandleMsg('respSkHourLoginInfo', [{ state: 0, endtime: now + HOUR / 2 }]);
    lobbyAwardController.HandleMsg('respSkNatureBack_getTaskInfo', {
      flag: 1,
      leftTime: 1800,
      info: { redcnt: 1 },
    });
    for (const name of offered) stage.node.find(name)!.active = true;
  },
});
