import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { ChannelListID } from '#framework/config/index';
import { UIEmit } from '#framework/uibus/uiEmit';
import { sample } from '#gallery/sample';
import { heldCard, setPage } from './cards.fixture';

const withPage = (page: object) => sample('monthCardLayer', { before: () => setPage(page) });

export default withPage({ showTab: 'month' });
export const weekHeld = withPage({ showTab: 'week', weekCard: heldCard([1, 3, 7]) });
export const monthHeld = withPage({ showTab: 'month', monthCard: heldCard([1, 3, 7, 15, 30]) });

export const subscription = sample('monthCardLayer', {
  before() {
    const { channeltype, version } = GameConfig;
    Object.assign(GameConfig, { channeltype: ChannelListID.ANDROID_HUAWEI, version: '9.0.0' });
    setPage({ weekCard: { channel: { flag: 0, price: 600 } } });
    return () => Object.assign(GameConfig, { channeltype, version });
  },
});

export const appStoreSubscription = sample('monthCardLayer', {
  before() {
    const { channeltype } = GameConfig;
    const { appStoreSubscription } = deployment;
    GameConfig.channeltype = ChannelListID.IOS_APPSTORE;
    deployment.appStoreSubscription = { shopid: 1043, pid: 2203 };
    setPage({ showTab: 'month' });
    return () => {
      GameConfig.channeltype = channeltype;
      deployment.appStoreSubscription = appStoreSubscription;
    };
  },
});

export const justBought = sample('monthCardLayer', {
  before: () => setPage({}),
  show: () => UIEmit.emit('monthCardLayer', 'showBuyAniCheck', { id: 1583, parprice: 1000 }),
  wait: 600,
});
