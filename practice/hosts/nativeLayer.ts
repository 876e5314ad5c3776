import { type NativeListener, nativePage } from '#platform/sdk/nativePage';
import { type NativeFunction, nativeFunctions, type Store } from './nativeFunctions';

interface NativeCall {
  face: string;
  method: string;
  /** As it came. */
  text: string;
}

/** The native side of a phone app. */
export class NativeLayer {
  /** What the client has called, questions for support aside. */
  readonly calls: NativeCall[] = [];
  /** What this phone can do. Take one away, and it is no longer supported; put another in, and the outcome changes. */
  readonly functions: Map<string, NativeFunction>;
  clipboard = '';
  onExit?: () => void;
  protected listener: NativeListener = () => {};

  constructor(
    store: Store | undefined,
    readonly id = 'practice',
  ) {
    this.functions = nativeFunctions(store);
  }

  /** Delivers a result now. */
  emit(code: number, message = ''): void {
    this.listener(code, message);
  }

  /** Delivers a result on a later turn, as the phone does. */
  report(code: number, message = ''): undefined {
    setTimeout(() => this.emit(code, message));
  }

  readonly invoke = (face: string, method: string, text: string): string => {
    const record = JSON.parse(text || '{}');
    if (method === 'isSupportFunction') return String(this.functions.has(record.functionName));
    this.calls.push({ face, method, text });
    // A payment carries its record bare, and its method is the function.
    return this.functions.get(record.functionName || method)?.(record.args ?? record, this) ?? '';
  };
}

/** It has no farewell question of its own (the function `exit`), so the lobby asks. */
export class AndroidLayer extends NativeLayer {
  protected override listener: NativeListener = (code, message) => nativePage.vkrCallBack?.(code, message);

  /** The package of no store has no videos. */
  constructor(store?: Store, id?: string) {
    super(store, id);
    nativePage.VkrSupport = { vkrInvoke: this.invoke };
    nativePage.AppActivity = {
      initVkrSDK: () => void this.calls.push({ face: 'AppActivity', method: 'initVkrSDK', text: '' }),
      getVersionName: () => '1.0.35',
      getSystemModel: () => 'Practice phone',
      getSystemVersion: () => '14',
      getAppName: () => 'com.dururodir.client',
      exit: () => {
        this.calls.push({ face: 'AppActivity', method: 'exit', text: '' });
        this.onExit?.();
      },
    };
  }
}

export class IosLayer extends NativeLayer {
  constructor(store: Store = 'appstore', id?: string) {
    super(store, id);
    nativePage.spg = {
      GameCommonFunc: {
        CommonInvoke: this.invoke,
        setGameIapListener: listener => {
          this.listener = listener;
        },
      },
    };
  }
}
