import '#engine/host/olderBrowsers';
import { announceBuildType, announceEdition, announceShellGame } from './build';
import { showCover } from './cover';
import { enterRoom, frameWindow } from './desktopWindow';
import { type HostSettings, hosts } from './hosts';
import { NativeLayer } from './nativeLayer';
import { ownId } from './ownId';
import { store } from './store';

/*
 * Puts a host around the page before the client loads: `/?host=android&store=huawei`. The host is then at hand as
 * `practiceHost`, for instance `practiceHost.emit(112)`.
 */
const {
  host = '',
  build = 'DEBUG',
  edition,
  game = '42038',
  ...settings
} = Object.fromEntries(new URLSearchParams(location.search));
if (Object.hasOwn(hosts, host) && !('practiceHost' in globalThis)) {
  const practiceHost =
    host === 'desktop'
      ? openWindow()
      : hosts[host as keyof typeof hosts]({ ...settings, phone: ownId('practice.phone') } as HostSettings);
  if (practiceHost instanceof NativeLayer)
    practiceHost.onExit = () => showCover('应用已退出', '重新打开', () => location.reload());
  Object.assign(globalThis, { practiceHost });
}
if (edition) announceEdition(edition);
// Only a debug build can pay without money. `?build=RELEASE` shows the client as it ships.
announceBuildType(build);
Object.assign(globalThis, { practiceStore: store });

function openWindow() {
  const shell = hosts.desktop({ relay: enterRoom(game) });
  announceShellGame(game);
  frameWindow(shell);
  return shell;
}
