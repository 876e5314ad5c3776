import { type Host, setHost } from '#engine/host/host';
import settings from '#settings';
import { announceBuild, announceEdition, announceShellGame } from '../../practice/hosts/build';
import { DesktopShell } from '../../practice/hosts/desktopShell';
import { hosts } from '../../practice/hosts/hosts';
import type { NativeFunction } from '../../practice/hosts/nativeFunctions';
import { NativeLayer } from '../../practice/hosts/nativeLayer';
import { sendPhoto } from '../../practice/hosts/photoAlbum';
import { store } from '../../practice/hosts/store';
import type { Plan } from '../plan';
import type { Device } from './Device';
import type { Network } from './startServers';

const JPEG = new Blob([Uint8Array.of(0xff, 0xd8, 0xff)], { type: 'image/jpeg' });

/** In place of the browser's file chooser. */
const pickPhoto: NativeFunction = (_, phone) =>
  void sendPhoto(JPEG, (code, text) => phone.report(code, text));

/** What a page has done before the client loads. `ended` hears that the client has closed it or wants it anew. */
export function startHost(
  { host, edition, shellGame, store: behaviour }: Plan,
  device: Device,
  network: Network,
  ended: () => void,
): unknown {
  store.behaviour = behaviour;
  Object.assign(globalThis, { practiceStore: store, fetch: network.fetch });
  Object.defineProperty(globalThis, 'navigator', {
    configurable: true,
    value: { locks: pageLocks() },
  });
  announceEdition(edition);
  // Its build goes by this address.
  Object.assign(globalThis, { location: { search: `?host=${host}&edition=${edition}` } });
  const standIn = host === 'web' ? undefined : hosts[host]({ build: 'DEBUG' });
  if (!standIn) announceBuild('WEB', { isBrowser: true }, 'DEBUG');
  if (standIn instanceof NativeLayer) standIn.functions.set('select_picture_upload', pickPhoto);
  if (standIn instanceof DesktopShell) openWindow(shellGame, device, network, ended);
  // In a page the hosts are a script of their own. Here they have brought the engine along, too early.
  const { injectedHost } = globalThis as { injectedHost?: Partial<Host> };
  setHost({ ...injectedHost, restart: ended, onEnd: ended });
  return standIn;
}

/** As the shell's own lobby does it. */
function openWindow(game: string, device: Device, { enterTable }: Network, ended: () => void): void {
  const seat = enterTable(game);
  const relay = `${settings.servers.lobby[0]}/relay?ssid=${seat.ssid}`;
  Object.assign(globalThis, { location: { search: `?${new URLSearchParams(seat)}` } });
  const shell = new DesktopShell(relay, device.shellData);
  shell.onClosed = () => {
    device.shellData = shell.data;
    ended();
  };
  announceShellGame(game);
}

/** A browser's locks end with their page. */
function pageLocks() {
  const held: { name: string }[] = [];
  return {
    query: async () => ({ held }),
    async request(name: string, _: object, hold: () => Promise<void>) {
      held.push({ name });
      await hold();
    },
  };
}
