import { pfbmIn } from '#framework/ui/pfbm';
import { senderIn } from '#framework/uibus/uiEmit';

/** Sends an event to the mahjong table's views by name. */
export const tell = senderIn<'42092'>();

/** Opens them. */
export const ui = pfbmIn<'42092'>();
