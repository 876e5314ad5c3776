import { UrlUtil } from '#framework/format/urlUtil';

/** What speaks for a level. */
export interface Benefit {
  picture: string;
  text: string;
}

const power = (icon: number, text: string): Benefit => ({ picture: UrlUtil.getVipPowerUrl(icon), text });
const gold = (heap: number, text: string): Benefit => ({
  picture: `res/texture/public/gold/gold_${heap}`,
  text,
});
const daily = (worth: string): Benefit => gold(2, `每日领价值${worth}金币奖励`);
const once = (worth: string): Benefit => gold(5, `价值${worth}金币升级奖励`);

const to = (upLv: number, ...benefits: Benefit[]) => ({ upLv, benefits });

const toFive = to(5, daily('2.8万'), power(10, '牛郎织女专属牌面'), once('30万'));
const toSix = to(6, daily('5万'), power(5, '比例580%专属限购礼包'), once('40万'));

/** The packs that lift a player straight to a higher level. Rows and the shop's goods go by his level now. */
export const UpToLvConfig = {
  shopId: 1054,
  props: [
    to(4, daily('2万'), power(4, '双扣比赛分加成105%'), once('10万')),
    toFive,
    toFive,
    toFive,
    toSix,
    toSix,
    to(7, daily('7.8万'), power(6, '游戏赢金币加赠101%'), once('60万')),
    to(8, power(3, '登陆全服广播'), power(9, '浪漫星空专属牌面'), once('100万')),
    to(9, daily('27.8万'), power(4, '双扣比赛分加成170%'), once('150万')),
    to(10, power(8, '京剧脸谱专属牌面'), power(6, '游戏赢金币加赠105%'), once('300万')),
  ],
};
