import { tellShell } from '#framework/bridges/shell';
import { Bytes2Str, Str2Bytes } from '#framework/util/byteTexts';
import type { LinkSocket } from '../connection/linkSocket';
import { FrameQueue } from './FrameQueue';

/** What the desktop shell calls on the page. */
export interface ShellCallbacks {
  /** Bytes of the stream, as hex text. */
  OnServerData(hex: string): void;
  OnSocketConnect(code: number): void;
  OnSocketClose(code: number): void;
}

let latest: SocketBaseCef | undefined;

/**
 * The link that the desktop shell keeps for the page, in the shape of a WebSocket. The shell chooses the server and
 * reports to the socket that was made last.
 */
export class SocketBaseCef implements LinkSocket {
  onopen: LinkSocket['onopen'] = null;
  onclose: LinkSocket['onclose'] = null;
  onmessage: LinkSocket['onmessage'] = null;
  /** The shell reports no errors. */
  onerror: LinkSocket['onerror'] = null;

  private readonly frames = new FrameQueue(data => this.onmessage?.({ data }));

  constructor() {
    // The shell may have kept the callbacks of an earlier link.
    if (latest) latest.onopen = latest.onclose = latest.onmessage = null;
    latest = this;
    const callbacks: ShellCallbacks = {
      OnServerData: hex => this.frames.push(Uint8Array.from(Str2Bytes(hex) ?? [])),
      OnSocketConnect: ErrorCode => this.onopen?.({ ErrorCode }),
      OnSocketClose: ErrorCode => this.onclose?.({ ErrorCode }),
    };
    Object.assign(globalThis, callbacks);
  }

  connect(): void {
    // The method's name is the shell's own.
    tellShell({ method: 'LinkSever' });
  }

  send(frame: Uint8Array): void {
    this.CefConnectSendToServer(Bytes2Str(frame));
  }

  close(): void {
    this.CefConnectDisconnect();
  }

  CefConnectSendToServer(data: string): void {
    tellShell({ method: 'SendToServer', data });
  }

  CefConnectDisconnect(): void {
    tellShell({ method: 'Disconnect' });
  }
}
