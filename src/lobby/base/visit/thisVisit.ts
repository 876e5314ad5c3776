import { onLeaving } from './leaving';

let logouts = 0;
onLeaving(() => void logouts++);

/** For a reply that is meant for the player who is there now: after his logout it is dropped. */
export function inThisVisit<T>(take: (reply: T) => void): (reply: T) => void {
  const visit = logouts;
  return reply => void (visit === logouts && take(reply));
}
