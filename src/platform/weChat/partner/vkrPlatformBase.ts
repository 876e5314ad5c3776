import type { PayRequest } from './tradeOrder';

export type VkrCallback = (code: number, message: string) => void;
type PluginFunction = (params: unknown) => void;

// All plug-ins share these.
const funcMap = new Map<string, PluginFunction>();
const registeredFuncMap = new Map<string, string[]>();
let vkrCallback: VkrCallback | undefined;

/** A plug-in of the partner's SDK. This one can do nothing but pass on what the others register and report. */
export class VkrPlatformBase {
  private static shared?: VkrPlatformBase;

  static getInstance(): VkrPlatformBase {
    return (VkrPlatformBase.shared ??= new VkrPlatformBase());
  }

  readonly clsName: string = 'VkrPlatformBase';
  /** By function name. */
  readonly funcMap = funcMap;
  /** Function names by class name. */
  readonly registeredFuncMap = registeredFuncMap;

  initVkr(): void {}
  login(): void {}
  iap(_order: PayRequest): void {}

  registerFunction(name: string, clsName: string, handler: PluginFunction): void {
    if (funcMap.has(name)) {
      console.warn(`重复注册----------${name}方法`);
      return;
    }
    funcMap.set(name, handler);
    registeredFuncMap.set(clsName, [...(registeredFuncMap.get(clsName) ?? []), name]);
  }

  isSupportFunction(name: string): boolean {
    return funcMap.has(name);
  }

  callFuntionToPlugin(name: string): void {
    this.callFuntionToPluginWithParams(name, '');
  }

  callFuntionToPluginWithParams(name: string, params: unknown): void {
    funcMap.get(name)?.(params);
  }

  /** Without a listener the result is lost. */
  sendVkrCallBack(code: number, message: string): void {
    vkrCallback?.(code, message);
  }

  getVkrCallBack(fn: VkrCallback): void {
    vkrCallback = fn;
  }

  getPlatformId(): number {
    return -1;
  }

  getPlatformBuild(): number {
    return 11;
  }

  getPlatformVersion(): string {
    return '';
  }

  getIsSupportIAP(): boolean {
    return false;
  }
}
