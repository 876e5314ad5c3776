import { addBundle, Bundle } from '#engine';
import { UpdateManager } from '#platform/update/index';
import { launchOnPage } from '#platform/update/launch';

/* The smallest client that updates itself: it says what this version has to say and how its update has ended. */

const { text } = await import('./text');
if (location.search !== '?host=android') document.body.textContent = text;
else {
  await launchOnPage();
  addBundle(
    new Bundle('resources', [
      { path: 'config/package', kind: 'json', content: { mode: 2, channelid: 10035001 } },
    ]),
  );
  const options = { isRestart: true, isClearLocalFile: true };
  UpdateManager.getInstance().start(42108, options, code => {
    if (code < 9) document.body.textContent = `${text} ${code}`;
  });
}
