import { RichText, Sprite } from '#engine';
import { Text } from '#kit';
import { Shelves } from '#lobby/base/offer/index';
import { shopArt } from '#lobby/base/offer/shopArt';
import { Store_Coupon_Bg } from './storeCouponBg';

const RULES = [
  '优惠券说明：',
  '1、优惠券包含有效期，需在有效期内使用；',
  '2、每次充值仅可使用一张优惠券，且不可与其他优惠同时享用；',
  '3、优惠券金币购买比例为1元：1万金币，如100元优惠券，充100送100，充值后可获得200万金币；',
  '4、每张优惠券仅可使用一次，如重复使用只发放基础数额，不发放赠送数额。',
].join('\n');

export default (
  <node name="Store_Coupon_Bg" component={Store_Coupon_Bg}>
    <Shelves columns={2} size={[1080, 410]} at={[0, 110]} />
    <node name="ZW_Wu_Tip" at={[0, 110]}>
      <Sprite src={shopArt('coupon-spent')} scale={0.5} angle={6} at={[0, 36]} />
      <Text style="scene" fontSize={28} text="暂无可用的优惠券" at={[0, -56]} />
    </node>
    <RichText name="ZW_GuoQi_Tip" fontSize={24} color="#FFFFFF" bold at={[0, -114]} />
    <Sprite src={shopArt('rail')} size={[1062, 172]} at={[0, -224]}>
      <Text
        name="ZW_Coupon_Rule"
        style="light"
        fontSize={21}
        lineHeight={30}
        align="left"
        text={RULES}
        size={[1010, 156]}
      />
    </Sprite>
  </node>
);
