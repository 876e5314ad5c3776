import { MahActionData } from './MahActionData';
import { meldTests } from './meldOptions';

/** Turns a right that the server has granted into the tiles of a meld. */
export const ActionController = meldTests(() => MahActionData.tables);
