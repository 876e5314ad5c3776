import { activities } from './activities';
import { membersReply, type Scripts } from './Script';

/** What the landlord game offers among the rooms of all games. These servers don't have it. */
export const roomOffers: Scripts = {
  // The refills at the tables go by the same number.
  7812: request =>
    request.parameters.reqFreePlayAwardInfo
      ? membersReply('respFreePlayAwardInfo', { flag: 1 })
      : activities[7812](request),
  7847: () => membersReply('respActInfo', { flag: 0 }),
};
