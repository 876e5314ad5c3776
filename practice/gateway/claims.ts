import { keepNewest } from '../keepNewest';
import { pushDelivery, pushDone } from './goods/deliveries';
import { itemsGranted } from './goods/grant';
import type { Player } from './Player';
import { propsOf } from './props';
import { stateOf } from './stateOf';

const MOST_KEPT = 30;

/** What was answered to the player's last claims, by the numbers that his client gave them. */
const answersOf = stateOf('answers', (_: Player): { reqid: string; answer: unknown }[] => []);

/** Does what a request wants, or answers as before when it comes again: its first answer may have been lost. */
export function answerOnce<Answer>(player: Player, reqid: unknown, act: () => Answer): Answer {
  if (!reqid) return act();
  const known = answersOf(player).find(one => one.reqid === reqid);
  if (known) return known.answer as Answer;
  // It is saved before the answer, and a page's fault leaves nothing half done.
  player.world.payments.begin();
  const answer = act();
  // Another feature's answer may follow.
  if (answer !== undefined) answersOf(player).push({ reqid: String(reqid), answer });
  keepNewest(answersOf(player), MOST_KEPT);
  return answer;
}

/** All that he can pay with, in one sum. */
const meansOf = (player: Player): number =>
  Object.values(propsOf(player).counted).reduce((sum, count) => sum + count, player.gold + player.diamonds);

/**
 * The same for a claim. That it is done, and what it has brought, is told by the IM link, too, in case that no answer
 * reaches the player: who doesn't know that he has paid would do it again.
 */
export const answerClaim = <Answer>(player: Player, reqid: unknown, act: () => Answer): Answer =>
  answerOnce(player, reqid, () => {
    const means = meansOf(player);
    const [answer, items] = itemsGranted(act);
    if (!reqid || answer === undefined) return answer;
    if (items.length || meansOf(player) < means) pushDelivery(player, items, [], String(reqid));
    else pushDone(player, String(reqid));
    return answer;
  });
