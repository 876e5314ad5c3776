import { membersReply, type Scripts } from '../../gateway/scripts';

/** What the landlord game offers among the rooms of all games. These servers don't have it. */
export const roomOffers: Scripts = {
  // The refills at the tables go by the same number.
  7812: ({ parameters }) =>
    parameters.reqFreePlayAwardInfo ? membersReply('respFreePlayAwardInfo', { flag: 1 }) : undefined,
};
