import { getBundle, loadBundle } from '#engine';
import { askPlayer } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';

type Outcome = 'ok' | 'fail' | 'cancel';

/** Makes a bundle available. With a `question` the player is asked first, with a `waitText` he is shown the wait. */
export function downRemotePack(
  name: string,
  question: string,
  waitText: string,
  done: (outcome: Outcome) => void,
): void {
  const load = () => {
    if (waitText) showWaiting(waitText);
    loadBundle(name, null, error => {
      if (waitText) hideWaiting();
      done(error ? 'fail' : 'ok');
    });
  };
  if (getBundle(name)) done('ok');
  else if (question) askPlayer(question, load, () => done('cancel'));
  else load();
}
