import { exactAmount } from '#framework/format/amounts';
import { COUPON_PICTURE } from './catalogue/coupons';
import { PropConfig } from './propConfig';

/** What a list shows of a reward: the picture, or the animation when there is none. */
export interface PropFace {
  pathPic: string;
  pathSpine: string;
  nameLabel: string;
}

/** From which amounts on gold and diamonds are shown as a larger heap. */
const heaps: Readonly<Record<string, readonly number[]>> = {
  zuanshi: [8, 30, 68, 128, 188, 328],
  gold: [10_000, 80_000, 300_000, 680_000, 1_280_000, 3_280_000],
};

const face = (nameLabel = '', pathPic = '', pathSpine = ''): PropFace => ({ pathPic, pathSpine, nameLabel });

/** Pictures and names of rewards: of props, and of the kinds of money and vouchers. */
export class GetProp {
  private static shared?: GetProp;

  static getInstance(): GetProp {
    return (GetProp.shared ??= new GetProp());
  }

  /** By prop id, or by kind. A coupon has its id in the amount's place. A level other than 0 chooses the heap. */
  getPropPath(reference: number | string, amount = 0, level = 0): PropFace {
    if (!Number.isNaN(Number(reference))) {
      const prop = PropConfig.getPropInfo(reference);
      return face(prop?.name, prop?.pic, prop?.spine);
    }
    const heap = level || this.getIconLevel(reference as string, amount) + 1;
    switch (reference) {
      case 'telFee':
        return face('话费券', 'res/texture/public/Prop/img_prop_telfee');
      case 'gold':
        return face('金币', `res/texture/public/gold/gold_${heap}`);
      case 'zuanshi':
        return face('钻石', `res/texture/public/zuanshi/zuanshi_${heap}`);
      case 'ticket':
        return this.getPropPath(PropConfig.propDebrisId);
      case 'coupon':
        return face(PropConfig.getCouponInfo(amount)?.name ?? '优惠券', COUPON_PICTURE);
      default:
        return face();
    }
  }

  /** 0 to 5. */
  getIconLevel(kind: string, amount: number): number {
    return Math.max(0, (heaps[kind] ?? []).filter(least => amount >= least).length - 1);
  }

  readonly getBigNum = exactAmount;
}
