import { openStorage } from '#engine/host/storage';
import { shellPage } from '#framework/bridges/shell';
import { Bytes2Str, Str2Bytes } from '#framework/util/byteTexts';
import { type LinkSocket, webSockets } from '#net/connection/linkSocket';

const STORED = 'practice.desktopShell';

/** Keeps the client's data from load to load. The client's own store leads here. */
const pageStore = openStorage('localStorage');

interface ShellMessage {
  method: string;
  [field: string]: string;
}

/** What the shell calls on the page for its relay. */
interface RelayPage {
  OnServerData?(hex: string): void;
  OnSocketConnect?(code: number): void;
  OnSocketClose?(code: number): void;
}
const relayPage = globalThis as RelayPage;

/** The Windows window around a page: its title bar, its store and its link to the server. */
export class DesktopShell {
  /** What the client has told the shell. */
  readonly messages: ShellMessage[] = [];
  /** The client has asked for its window to close. */
  onClosed = (): void => {};
  private relay?: LinkSocket;

  /** `relayUrl` is the server that the shell links the page to, `data` what earlier runs have stored. */
  constructor(
    private readonly relayUrl?: string,
    public data = pageStore.getItem(STORED) ?? '{}',
  ) {
    shellPage.localData = data;
    shellPage.app = { JS2CppMessage: (_, text) => this.take(JSON.parse(text)) };
  }

  /** Presses a button of the title bar. */
  press(button: 'Close' | 'Help' | 'Setting' | 'Report'): void {
    shellPage[`callToolBal${button}`]?.();
  }

  private take(message: ShellMessage): void {
    this.messages.push(message);
    switch (message.method) {
      case 'GetVersion':
        setTimeout(() => shellPage.getVersion?.('1.0.0'));
        break;
      case 'OnSaveLocalData':
        this.data = message.data;
        pageStore.setItem(STORED, message.data);
        break;
      case 'TitleBarClose':
        this.relay?.close();
        this.relay = undefined;
        this.onClosed();
        break;
      case 'LinkSever':
        this.link();
        break;
      case 'SendToServer':
        this.relay?.send(Uint8Array.from(Str2Bytes(message.data) ?? []));
        break;
      case 'Disconnect':
        this.relay?.close();
        break;
    }
  }

  private link(): void {
    if (!this.relayUrl) {
      setTimeout(() => relayPage.OnSocketClose?.(1));
      return;
    }
    const relay = webSockets.open(this.relayUrl);
    this.relay = relay;
    relay.onopen = () => relayPage.OnSocketConnect?.(0);
    relay.onmessage = ({ data }) => relayPage.OnServerData?.(Bytes2Str(new Uint8Array(data)));
    relay.onclose = ({ code }) => {
      if (this.relay === relay) relayPage.OnSocketClose?.(code);
    };
  }
}
