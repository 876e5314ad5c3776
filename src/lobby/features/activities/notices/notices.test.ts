import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type Component, localStore, type Prefab } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, enterScene, pass, screenFiles, testBundle, useHeadlessEngine } from '#engine/testing';
import { analyticsController } from '#framework/analytics/analyticsController';
import * as images from '#framework/bundles/loadImages';
import { sound } from '#framework/sound/sound';
import { HallData } from '#lobby/base/data/hallData';
import { roomListChannel } from '#lobby/base/gameList/roomListChannel';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { type AdList, activityController, type ServerAd } from '#lobby/features/activities/index';
import { UserData } from '#session/userData';
import popUpLayer from './PopUpLayerScreen';
import type { PopUpLayer as PopUp } from './popUpLayer';
import sub42228NoticeLayer from './Sub42228NoticeLayerScreen';
import subGameNoticeLayer from './SubGameNoticeLayerScreen';
import type { Sub42228NoticeLayer as Guide } from './sub42228NoticeLayer';
import type { SubGameNoticeLayer as SubGameNotice } from './subGameNoticeLayer';
import { subLobbyPopUpController } from './subLobbyPopUpController';
import updateNotice from './UpdateNoticeScreen';
import type { UpdateNotice } from './updateNotice';

const screens = { popUpLayer, sub42228NoticeLayer, subGameNoticeLayer, updateNotice };

describe('the notices', () => {
  useHeadlessEngine();
  let ads: Partial<Record<AdList, ServerAd[]>>;
  let pictures: unknown[];
  let events: number[];
  let jumps: unknown[];

  beforeEach(() => {
    muteConsole('log', 'warn');
    [ads, pictures, events, jumps] = [{}, [], [], []];
    vi.spyOn(activityController, 'getActivityHttpInfo').mockImplementation(name => ads[name] ?? []);
    vi.spyOn(images, 'loadRemoteImage').mockImplementation((_, url) => !!pictures.push(url));
    vi.spyOn(analyticsController, 'evt').mockImplementation((_, id) => void events.push(id));
    vi.spyOn(lobbyToolUtil, 'jumpOtherLayer').mockImplementation(jump => !!jumps.push(jump));
    vi.spyOn(sound, 'playEffect').mockImplementation(() => {});
    localStore.clear();
    UserData.numid = 77;
    enterScene('hall');
    testBundle('hall', screenFiles(screens));
  });

  const open = () => canvas().children.find(screen => screen.isValid && screen.active);
  const viewOf = () => open()?.components.at(-1) as SubGameNotice;
  function show<View extends Component>(screen: Prefab): View {
    const node = screen.build();
    canvas().addChild(node);
    return node.components.at(-1) as View;
  }

  it('of a game open in their order, each as often a day as it may', async () => {
    ads.subGameInfo = [
      { id: 1, subgameid: 42061, cmddata: {} },
      { id: 2, subgameid: 42038, imgurl: 'a.jpg', cmddata: { showtimes: 2, classfunc: 'Task' } },
      { id: 3, subgameid: 42038, cmddata: { guide: 42228 } },
    ];
    const seen: (string | undefined)[] = [];
    for (let visit = 0; visit < 4; visit++) {
      subLobbyPopUpController.startPopup('42038');
      await pass(100);
      seen.push(open()?.name);
      viewOf()?.onBtnClose();
    }
    expect(seen).toEqual(['subGameNoticeLayer', 'subGameNoticeLayer', 'sub42228NoticeLayer', undefined]);
    expect([pictures, events]).toEqual([
      ['a.jpg', 'a.jpg'],
      [10233, 10234, 10233, 10234, 10234],
    ]);
    vi.setSystemTime(Date.now() + 86_400_000);
    roomListChannel.HandleMsg('opened', 42038);
    await pass(100);
    viewOf().onBtnPic();
    expect([jumps, open()]).toEqual([[{ classfunc: 'Task' }], undefined]);
  });

  it('of the lobby lead where the ad says, and need a picture', async () => {
    const cmddata = { gameid: 42108, classfunc: 'StoreLayer' };
    ads.popInfo = [{ id: 1, imgurl: 'b.jpg', cmddata }];
    const ad = show<PopUp>(popUpLayer);
    await pass(50);
    ad.onBtnPic();
    expect([pictures, jumps, ad.node.active]).toEqual([['b.jpg'], [cmddata], false]);
    vi.mocked(images.loadRemoteImage).mockImplementationOnce((...request) => {
      request[7]?.();
      return true;
    });
    const broken = show(popUpLayer);
    await pass(50);
    ads = {};
    const empty = show(popUpLayer);
    await pass(50);
    expect([broken.node.active, empty.node.active]).toEqual([false, false]);
  });

  it('guide through a game page by page', async () => {
    const guide = show<Guide>(sub42228NoticeLayer);
    const arrows = async () => {
      await pass(700);
      return [guide.btnLeft.active, guide.btnRight.active];
    };
    const seen = [await arrows()];
    for (const turn of ['onBtnRight', 'onBtnRight', 'onBtnLeft'] as const) {
      guide[turn]();
      seen.push(await arrows());
    }
    expect(seen).toEqual([
      [false, true],
      [true, true],
      [true, false],
      [true, true],
    ]);
  });

  it('tell after an update what has changed', () => {
    HallData.setLobbyUserAwardInfo({ isMergeRoom: true });
    const notice = show<UpdateNotice>(updateNotice);
    expect([notice.ZW_Img_MergeRoom.active, notice.ZW_Img_Rule.active]).toEqual([true, false]);
  });
});
