/** Seconds after which an answer counts as lost. */
const PATIENCE = 5;

/**
 * Asks, and asks again every few seconds until the answer is there: a living link can lose a packet, too, and nobody
 * else would send for it. `onAnswer` follows it. Gives the way to stop.
 */
export function askUntil(
  isAnswered: () => boolean,
  ask: () => void,
  { patience = PATIENCE, onAnswer = () => {} } = {},
): () => void {
  let seconds = 0;
  const timer = setInterval(() => {
    if (isAnswered()) {
      clearInterval(timer);
      onAnswer();
    } else if (++seconds % patience === 0) ask();
  }, 1000);
  ask();
  return () => clearInterval(timer);
}
