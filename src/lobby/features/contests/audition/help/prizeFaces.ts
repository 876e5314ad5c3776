import { deployment } from '#framework/config/deployment';
import { PropConfig } from '#lobby/base/props/index';
import { auditionArt } from '../parts/auditionArt';
import { COUPONS, isCoupons, standsFor, yuanOf } from '../parts/coupons';
import { frameTexts } from '../parts/headFrames';
import type { AwardItem } from '../records';

export interface Tip {
  title: string;
  content: string;
  picture: string;
}

/** A prize in the table. Of some there is nothing more to tell. */
export interface PrizeFace {
  picture: string;
  count: number;
  tip?: Tip;
}

const PHONE_CREDIT = auditionArt('phoneCredit');
const COUPON = auditionArt('coupon');

const face = (picture: string, count: number, title: string, content: string): PrizeFace => ({
  picture,
  count,
  tip: { title, content, picture },
});

function couponFace(item: AwardItem, plainInYuan: boolean): PrizeFace {
  const word = standsFor(item);
  const yuan = yuanOf(item);
  const content = `价值${yuan}元${word ?? COUPONS}`;
  if (word)
    return face(word === deployment.giftCard ? auditionArt('giftCard') : PHONE_CREDIT, yuan, word, content);
  if (plainInYuan)
    return { picture: PHONE_CREDIT, count: yuan, tip: { title: COUPONS, content, picture: COUPON } };
  return face(COUPON, item.count, item.name, '福利券可在大厅领奖中心领取奖励。');
}

function frameFace({ id, name }: AwardItem): PrizeFace {
  const pic = PropConfig.lobbyFashionBgProp[id]?.pic;
  const { title = name, content = '' } = frameTexts[id] ?? {};
  return face(pic ? `hall:${pic}` : 'resources:res/texture/kit/icon-gift', 1, title, content);
}

/** With `plainInYuan` coupons that stand for nothing else are told by their worth as well. */
export function prizeFace(item: AwardItem, plainInYuan: boolean): PrizeFace | undefined {
  const { type, count } = item;
  switch (type) {
    case 'gold':
      return face(auditionArt('gold'), count, '金币', '游戏内进行游戏的货币，可以通过充值和部分活动获取');
    case 'diamond':
      return face(
        auditionArt('diamond'),
        count,
        '钻石',
        '钻石用于购买金币，可以通过商城充值或者部分活动获得',
      );
    case 'timeprop':
      return frameFace(item);
    case 'prop':
      return isCoupons(item) ? couponFace(item, plainInYuan) : { picture: PHONE_CREDIT, count };
  }
}
