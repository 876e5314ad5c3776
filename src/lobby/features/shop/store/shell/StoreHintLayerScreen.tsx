import { component } from '#engine';
import { Util } from '#framework/util';
import { Closable } from '#framework/views/closable';
import { Dialog, ScrollBox, Text } from '#kit';

const TIPS = [
  '1、钻石用人民币购买，1元可购买10钻石；金币可用钻石兑换。',
  '2、支付成功后，商品会自动发放到您的账号；如遇网络延迟，请稍等片刻或重新登录。',
  '3、已扣款但长时间未到账，请保留支付凭证并联系客服。',
  '4、金币、钻石和道具仅限在游戏内使用，不可转让，也不可兑换现金。',
  '5、请勿通过第三方代充，以免账号和财产受损。',
  '6、未成年人请在监护人同意后购买。请理性消费，适度游戏。',
];

@component('StoreHintLayer')
class StoreHintLayer extends Closable {
  override onLoad(): void {
    Util.adpaterWechatNodeScale(this.node.find('img_store_bg'));
  }
}

export default (
  <Dialog name="StoreHintLayer" component={StoreHintLayer} title="充值提示" panel="img_store_bg">
    <ScrollBox size={[760, 430]} spacing={18} at={[0, -16]}>
      {TIPS.map(text => (
        <Text text={text} overflow="wrap" align="left" size={[750, 0]} />
      ))}
    </ScrollBox>
  </Dialog>
);
