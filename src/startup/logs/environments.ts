import { localStore } from '#engine';
import { CHOSEN_MODE } from '#platform/update/packageSettings';

/** The server sets by `value` of `GameConfig`. */
const names = ['内网', '灰度', '正式'];

const CHANNEL = 'hotChooseLayer_Channel';

/** A server set's name; nothing for any other number. */
export const environmentName = (set: number): string | undefined => names[set];

/** What the player of a test device has chosen for the next start, as texts. Empty until then. */
export const chosenEnvironment = {
  mode: (): string => localStore.getItem(CHOSEN_MODE) ?? '',
  channel: (): string => localStore.getItem(CHANNEL) ?? '',

  store(set: number, channel: string): void {
    localStore.setItem(CHOSEN_MODE, String(set));
    localStore.setItem(CHANNEL, channel);
  },
};
