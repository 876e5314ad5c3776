import { showToast } from '../boxes/openBoxes';

/** What an entry of the lobby says until the feature behind it is built. */
export const comingSoon = (): void => showToast('功能即将开放，敬请期待');
