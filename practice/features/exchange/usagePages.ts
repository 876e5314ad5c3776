import type { Page, Pages } from '../../gateway/web/pages';
import { Content } from '../../serveHttp';

const page =
  (title: string, text: string): Page =>
  () =>
    new Content(
      'text/html; charset=utf-8',
      `<!doctype html><title>${title}</title><h1>${title}</h1><p>${text}</p><p>练习服的卡券仅供演示，没有实际价值。</p>`,
    );

/** In place of the partners' pages to which the exchange and the shop lead. */
export const usagePages: Pages = {
  'GET /exchange/account': page('绑定购物卡', '登录商家账户，输入卡密，余额即可在购物时抵用。'),
  'GET /exchange/resale': page('转卖购物卡', '在二手平台填写卡号和卡密，即可转卖闲置的卡。'),
  'GET /exchange/credit': page('话费充值', '输入卡密和手机号，话费即可到账。'),
  'GET /recharge': page('话费购金币', '输入手机号，金币即可到账，费用计入话费账单。'),
};
