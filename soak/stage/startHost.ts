import { type Host, setHost } from '#engine/host/host';
import { announceBuild } from '../../practice/hosts/build';
import { hosts } from '../../practice/hosts/hosts';
import type { NativeFunction } from '../../practice/hosts/nativeFunctions';
import { sendPhoto } from '../../practice/hosts/photoAlbum';
import { store } from '../../practice/hosts/store';
import type { Plan } from '../plan';

const JPEG = new Blob([Uint8Array.of(0xff, 0xd8, 0xff)], { type: 'image/jpeg' });

/** In place of the browser's file chooser. */
const pickPhoto: NativeFunction = (_, phone) =>
  void sendPhoto(JPEG, (code, text) => phone.report(code, text));

/** What a page has done before the client loads. */
export function startHost({ host, edition, store: behaviour }: Plan): void {
  store.behaviour = behaviour;
  const div_build_startSceneUuid = `db://assets/skin/${edition}/loading/scene/loading.scene`;
  Object.assign(globalThis, { practiceStore: store, div_build_startSceneUuid });
  if (host === 'web') announceBuild('WEB', { isBrowser: true }, 'DEBUG');
  else hosts[host]({ build: 'DEBUG' }).functions.set('select_picture_upload', pickPhoto);
  // In a page the hosts are a script of their own. Here they have brought the engine along, too early.
  setHost((globalThis as { injectedHost?: Partial<Host> }).injectedHost!);
}
