/*
 * Joins the parts of the grand prize match into one contest for the gateway. A connecting client
 * gets its record and any greetings, and arms the alarm for the next beginning. Hands go to
 * countHand under the conditions passed at the start.
 */
import * as CustomProtocol from '#net/services/customMessages';
import { on } from '../../../gateway/answers';
import type { Contest } from '../common/Contest';
import { countHands } from '../common/countedHands';
import { awaitNextMatch, beginMatchIn, endMatchDay } from './days';
import { entrants, matchOf } from './match';
import { pages } from './pages';
import { textMessages } from './reminder';
import { countHand, greetings, hasRunningEntry, recordMessage } from './reports';
import { countsIn } from './rules';

export const prizeMatch: Contest = {
  title: 'Grand prize match',
  shortcuts: {
    'End the match day': endMatchDay,
    'Begin the match in 60 s': world => beginMatchIn(world, 60),
  },
  notes: textMessages,
  pages,
  answers: {
    lobby: [
      on(CustomProtocol.ReqConnectMatch, (_, { player, world }) => {
        // The alarm stops re-arming once nobody is present, so each connection sets it going
        // again.
        awaitNextMatch(world);
        return [recordMessage(player), ...greetings(player)];
      }),
    ],
  },
  start(world) {
    entrants.load(world);
    countHands(world, { countsIn, isSignedUp: hasRunningEntry, count: countHand });
    // Yesterday's prize must be in the mailbox before the lobby looks.
    world.notices.loggingIn.on(() => matchOf(world));
  },
};
