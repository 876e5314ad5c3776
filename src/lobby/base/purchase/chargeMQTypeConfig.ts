import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { ChargeItemType } from '../tools/chargeItems';

const { PROP_TIME, GOLD, PROP_NORMAL, COUPON, ZUANSHI } = ChargeItemType;

/** The kinds of what a purchase brings, under the names that other bundles know. */
const ChargeMQTypeConfig = {
  timePorp: PROP_TIME,
  gold: GOLD,
  prop: PROP_NORMAL,
  coupon: COUPON,
  zuanshi: ZUANSHI,
};

declare module '#framework/hall' {
  interface HallServices {
    ChargeMQTypeConfig: typeof ChargeMQTypeConfig;
  }
}

Hall.add('ChargeMQTypeConfig', ChargeMQTypeConfig);
GlobalData.addData('ChargeMQTypeConfig', ChargeMQTypeConfig);
