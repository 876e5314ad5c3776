import '#framework/start/index';
import { hostBridges } from '#framework/bridges/hostBridges';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { type NativeListener, nativePage } from './nativePage';

const isAndroid = pcFrame.PLATFORM === Platform.ANDROID_MOBILE;

/** The arguments of a call that names no function and has nothing to say. */
const NO_ARGUMENTS = ['""', '[]', '[""]'];

/** The raw way to the phone's native layer: texts go in, a text comes back, results follow at one listener. */
export const spg = {
  isValid: isAndroid || !!nativePage.spg,

  GameCommonFunc: {
    CommonInvoke(face: string, method: string, text: string): string | undefined {
      if (!spg.isValid) return undefined;
      if (isAndroid) return spg.GameCommonFunc.callJava(face, method, text);
      return nativePage.spg?.GameCommonFunc.CommonInvoke(face, method, text);
    },

    setGameIapListener(listener: NativeListener): void {
      if (!spg.isValid) return;
      if (isAndroid) nativePage.vkrCallBack = (code, message) => listener(code, message);
      else nativePage.spg?.GameCommonFunc.setGameIapListener(listener);
    },

    callJava(face: string, method: string, text: string): string | undefined {
      const { functionName, args } = JSON.parse(text || '{}');
      console.log('发起 callJava 调用', face, method, functionName ?? '');
      const isBare = functionName === '' && NO_ARGUMENTS.includes(JSON.stringify(args));
      return nativePage.VkrSupport?.vkrInvoke(face, method, isBare ? '' : text);
    },

    initVkrSDK(): void {
      nativePage.AppActivity?.initVkrSDK();
    },
  },
};

// A message can hold a session or the clipboard, so the log gets the code alone.
if (isAndroid) nativePage.vkrCallBack = code => console.log('vkrCallBack 数据返回：', code);

hostBridges.activity = method => nativePage.AppActivity?.[method]();
