import { sample } from '#gallery/sample';
import { HallData } from '#lobby/base/data/hallData';
import { VipInfo } from './vipInfo';
import { VipLimitBuyLayer } from './vipLimitBuyLayer';
import { readVipRecord } from './vipRecord';
import { VipUpToLvGiftPack } from './vipUpToLvGiftPack';

const exp = [10, 50, 200, 500, 1000, 2000, 5000, 10_000, 20_000, 50_000];
const each = <T>(value: T): T[] => exp.map(() => value);

const recordAt = (lv: number, curExp: number) =>
  readVipRecord({
    lv,
    exp,
    curExp,
    zuanshi: each(2),
    weekcoupon: each(1),
    result: exp.map((_, i) => (i < 6 ? 100 : 105)),
    match: exp.map((_, i) => (i < 3 ? 0 : 170)),
    upgradeAwardState: each(lv ? 1 : 0),
    awardInfo: {
      vipDayAward: each({ gold: 78_000, 120265: 3 }),
      vipUpgradeAward: each({ gold: 600_000, 120267: 20, 120350: 2 }),
    },
  });

const level = (lv: number, curExp: number, tapped?: string) =>
  sample('vipInfo', {
    before: () => HallData.setLobbyUserAwardInfo({ awardList: [0, ...each(3000)] }),
    async show({ view, pass, tap }) {
      view(VipInfo).updateVipInfo(recordAt(lv, curExp));
      await pass(300);
      if (tapped) await tap(tapped);
    },
    intended: tapped ? [/overlaps/] : [],
  });

export const member = level(4, 820);
export const guest = level(0, 0);
export const top = level(10, 52_000, 'item10');

export const packs = sample('vipInfo', {
  async show({ view, pass, tap }) {
    view(VipInfo).updateVipInfo(recordAt(3, 260));
    await pass(300);
    await tap('packsTab');
    const sendrich = '[{"type":11,"propid":120267,"cnt":15}]';
    const ext = { yuanjia: 54, zengsong: 200 };
    view(VipLimitBuyLayer).initUI({ parprice: 1800, itemqty: 540_000, sendrich, ext });
  },
});

export const upgrade = sample('vipUpToLvGiftPack', {
  show: ({ view }) => view(VipUpToLvGiftPack).initUI(3, { parprice: 3700, ext: { yuanjia: 74 } }),
});
