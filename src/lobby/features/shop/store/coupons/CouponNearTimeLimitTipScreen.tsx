import { calls, Sprite } from '#engine';
import { Button, Dialog, Icon, Text } from '#kit';
import { shopArt } from '#lobby/base/offer/shopArt';
import { CouponNearTimeLimitTip } from './couponNearTimeLimitTip';

export default (
  <Dialog name="CouponNearTimeLimitTip" component={CouponNearTimeLimitTip} title="温馨提示" size={[700, 470]}>
    <Sprite src={shopArt('coupon')} scale={0.85} angle={3} at={[0, 82]}>
      <Icon icon="clock" width={96} at={[-170, 2]} />
      <Text style="heading" fontSize={44} text="充值优惠券" at={[88, 26]} />
      <Text style="amount" text="金币加倍送" at={[88, -30]} />
    </Sprite>
    <Text
      name="content"
      style="strong"
      fontSize={28}
      text="您有优惠券即将过期，请尽快使用"
      size={[600, 44]}
      at={[0, -46]}
    />
    <Button
      name="Button_cancel"
      text="取消"
      size={[230, 80]}
      on={calls<CouponNearTimeLimitTip>('onBtnClose')}
      at={[-140, -148]}
    />
    <Button
      name="Button_ok"
      kind="gold"
      text="前往"
      size={[230, 80]}
      on={calls<CouponNearTimeLimitTip>('onBtnJumpToStore')}
      at={[140, -148]}
    />
  </Dialog>
);
