import { calls, part, Sprite } from '#engine';
import { Format } from '#framework/format/format';
import { Button, Text } from '#kit';
import { ForSale, type StoreShelves } from '#lobby/base/offer/index';
import { shopArt } from '#lobby/base/offer/shopArt';
import { type Coupon, endsSoon, goldText, goodsOf } from './coupons';
import type { Store_Coupon_Bg } from './storeCouponBg';

/** By the least worth in yuan, the highest first. */
const BANDS = [
  { from: 1000, picture: 'coupon-wine', tip: '#FFBDB4' },
  { from: 500, picture: 'coupon-amber', tip: '#FFE5A8' },
  { from: 100, picture: 'coupon-plum', tip: '#F6CEFF' },
];
const LOWEST = { picture: 'coupon', tip: '#C3ECFF' };
const SPENT = { picture: 'coupon-spent', tip: '#FFFBF0' };

const BODY = -54;

const Stamp = () => (
  <Sprite src={shopArt('stamp-sold-out')} scale={0.7} angle={12} at={[168, -24]}>
    <Text bold fontSize={36} color="#56625D" text="已过期" />
  </Sprite>
);

const CouponTicket = ({ coupon, place, now }: { coupon: Coupon; place: number; now: number }) => {
  const { realmoney, givemoney, endtime } = coupon;
  const hasEnded = endtime <= now;
  const { picture, tip } = hasEnded ? SPENT : (BANDS.find(({ from }) => realmoney >= from) ?? LOWEST);
  return (
    <Sprite src={shopArt(picture)}>
      <Text
        name="item_name"
        style="title"
        fontSize={44}
        outline="#3A1410"
        text={`${realmoney}元`}
        size={[132, 62]}
        at={[-170, 22]}
      />
      <Text
        name="item_tip"
        bold
        fontSize={24}
        color={tip}
        text={`充${realmoney}送${givemoney}`}
        size={[128, 34]}
        at={[-170, -32]}
      />
      <Text style="strong" fontSize={30} text={`可得${goldText(coupon)}`} anchor={[0, 0.5]} at={[BODY, 40]} />
      <Text style="quiet" fontSize={20} text="有效期至：" anchor={[0, 0.5]} at={[BODY, -14]} />
      <Text
        name="item_time"
        style="quiet"
        color={endsSoon(coupon, now) && !hasEnded ? '#B52E25' : '#6B4A2E'}
        text={Format.date(endtime * 1000, 'YYYY-MM-DD')}
        anchor={[0, 0.5]}
        at={[BODY, -44]}
      />
      {hasEnded ? (
        <Stamp />
      ) : (
        <Button
          name={`coupon_${place}`}
          text="使用"
          size={[140, 68]}
          on={calls<Store_Coupon_Bg>('onBtnBuy')}
          data={place}
          with={[part(ForSale, { goods: [goodsOf(coupon)] })]}
          at={[168, -28]}
        />
      )}
    </Sprite>
  );
};

export const showTickets = (shelves: StoreShelves, coupons: readonly Coupon[], now: number): void =>
  shelves.show(coupons, [540, 194], coupon => (
    <CouponTicket coupon={coupon} place={coupons.indexOf(coupon)} now={now} />
  ));
