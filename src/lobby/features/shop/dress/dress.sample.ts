import { sample } from '#gallery/sample';
import { HallData } from '#lobby/base/data/hallData';
import { NEVER } from '#lobby/base/props/index';
import { StoreConfig } from '#lobby/base/purchase/index';
import { UserData } from '#session/userData';
import { StoreLayer } from '../store/shell/storeLayer';
import type { BackgroundKind } from './kinds';
import { StoreSceneBgLayer } from './storeSceneBgLayer';
import { Store_ZhuanBan_Bg } from './storeZhuanBanBg';

function before(): void {
  StoreConfig.init();
  HallData.setLobbyVipLv(3);
  HallData.setGameBgId(1000);
  const soon = { timeend: Date.now() / 1000 + 200_000 };
  Object.assign(UserData, { yb: 360, propInfo: { 21: { timeend: NEVER }, 120204: soon, 120200: soon } });
}

export const page = sample('Store_ZhuanBan_Bg', {
  before,
  show: ({ view }) => view(Store_ZhuanBan_Bg).onBtnZhuanBan(null, 'bizhi'),
});

const inShop = (zhuangbanType: string, tapped?: string) =>
  sample('StoreLayer', {
    before,
    async show({ view, pass, tap }) {
      view(StoreLayer).onInitData({ type: 'zhuangban', zhuangbanType });
      await pass(1000);
      if (tapped) await tap(tapped);
    },
  });

export const cloths = inShop('zhuobu');
export const bubbles = inShop('tips', 'qipao_1');

const preview = (kind: BackgroundKind, index: number) =>
  sample('StoreSceneBgLayer', { before, show: ({ view }) => view(StoreSceneBgLayer).initData(kind, index) });

export const cloth = preview('zhuobu', 6);
export const wallpaper = preview('beijin', 3);
