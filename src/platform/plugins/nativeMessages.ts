import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';

type Receiver = (code: string, message: string) => void;

/** The Android app's second way to the client: named messages out, and one receiver for all answers. */
export interface NativeMessages {
  send(name: string, text: string): void;
  receive?: Receiver;
}

const page = globalThis as { nativeMessages?: NativeMessages };

export const isAndroidApp = (): boolean => pcFrame.PLATFORM === Platform.ANDROID_MOBILE;

export function tellApp(name: string, text: string, receive: Receiver): void {
  const { nativeMessages } = page;
  if (!nativeMessages) return;
  nativeMessages.receive = receive;
  nativeMessages.send(name, text);
}
