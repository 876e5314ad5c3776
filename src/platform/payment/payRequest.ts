import { ChargeSourceUtil } from '#framework/config/chargeSource';
import { GameConfig } from '#framework/config/gameConfig';
import { isWeChatMode } from '#framework/util/builds';
import { UserData } from '#session/userData';
import { type Purchase, yuanOf } from './product';
import type { ZhiFuType } from './zhiFuType';

/** What the store or wallet gets to know of a purchase. Our order number travels in `ext`, which comes back to us. */
export const payRequest = (purchase: Purchase, payType: ZhiFuType) => ({
  order_id: '',
  product_id: purchase.extID || purchase.id,
  product_name: purchase.name,
  product_price: yuanOf(purchase),
  product_count: 1,
  role_id: UserData.numId,
  role_name: UserData.userId,
  role_grade: '1',
  role_balance: '1',
  server_id: '1',
  is_auto_order: purchase.is_auto_order || '0',
  ext: JSON.stringify({
    version: GameConfig.osver,
    private_order_no: purchase.orderid,
    gameid: purchase.gameid || GameConfig.lobbyid,
    isplover: 1,
    price: yuanOf(purchase),
    paychannelid: payType,
    areaid: 10,
    source: ChargeSourceUtil.getProductSource(),
    specified_channel: purchase.specified_channel || undefined,
  }),
  ...(isWeChatMode() && { tradeParameters: { openid: UserData.openId, pf: 'android' } }),
});
