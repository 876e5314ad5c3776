import { pfbmIn } from '#framework/ui/pfbm';
import { senderIn } from '#framework/uibus/uiEmit';

/** Sends an event to this game's views. */
export const tell = senderIn<'42038'>();

export const ui = pfbmIn<'42038'>();
