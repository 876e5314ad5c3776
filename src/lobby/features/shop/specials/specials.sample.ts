import { sample } from '#gallery/sample';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { StoreLayer } from '../store/shell/storeLayer';
import { readAdGroups } from './ads';
import { TeHui_GiftInfo_Bg } from './giftPopups';
import { shopTeHuiController } from './shopTeHuiController';

const sendrich = '[{"type":7,"propid":120337,"cnt":30},{"type":11,"propid":120267,"cnt":20}]';
const goodsinfo = { parprice: 3000, itemcode: 8, itemqty: 500_000, sendrich };

const ad = (picture: string, name = '', daybuycount = 0) => ({
  imgurl: `res/texture/specials/${picture}`,
  name,
  daybuylimit: 2,
  daybuycount,
  goodsinfo,
});

function before() {
  shopTeHuiController.known.groups = readAdGroups([
    { position: 'Banner', ads: [ad('banner-shouchong'), ad('banner-zhouyueka'), ad('banner-meiritehui')] },
    { position: 'Theme', ads: [ad('theme')] },
    { position: 'Deal1', ads: [ad('deal-gold', '金币小礼包', 1)] },
    { position: 'Deal2', ads: [ad('deal-diamonds', '钻石小礼包', 2)] },
  ]);
}

export const inShop = sample('StoreLayer', {
  before,
  async show({ view, pass }) {
    view(StoreLayer).onInitData({ type: 'tehui' });
    await pass(1000);
    lobbyAwardController.HandleMsg('respShopAwardInfo', { awardCnt: 1, totalCnt: 1 });
  },
});
export const waiting = sample('Store_TeHui_Bg');
export const contents = sample('TeHui_GiftInfo_Bg', {
  show: ({ view }) => view(TeHui_GiftInfo_Bg).initUI(goodsinfo),
});
export const welfare = sample('TeHui_EveryDay_Gift_Bg');
