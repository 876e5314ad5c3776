import type { ActivityMethod } from '#framework/bridges/hostBridges';

/** Gets the results of native functions; the message is a text, often JSON. */
export type NativeListener = (code: number, message: string) => unknown;

/** The globals through which a phone app's native layer and the client speak to each other. */
interface NativePage {
  /** Android: the static methods of the class that holds the SDKs. */
  VkrSupport?: { vkrInvoke(face: string, method: string, text: string): string };
  /** Android: the static methods of the app's main activity. */
  AppActivity?: { initVkrSDK(): void } & Record<ActivityMethod, () => string | undefined>;
  /** Android delivers the results here. */
  vkrCallBack?: NativeListener;
  /** The iOS app's bridge; there is one exactly when this is set. */
  spg?: {
    GameCommonFunc: {
      CommonInvoke(face: string, method: string, text: string): string;
      setGameIapListener(listener: NativeListener): void;
    };
  };
}

export const nativePage = globalThis as NativePage;
