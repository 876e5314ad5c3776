export { hideWaiting, showClearWaiting, showWaiting } from '#framework/ui/waiting';

export const NO_NETWORK = '网络出现波动,请点击确认后重新登录!';
