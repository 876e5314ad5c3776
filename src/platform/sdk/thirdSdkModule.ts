export { channelOpera } from './channelOpera';
export { SDK_FLAG } from './sdkFlag';
export { thirdSdkManager } from './thirdSdkManager';

export const thirdSdkModule = {
  /** Makes each entry a global under its key. */
  add(entries: Readonly<Record<string, unknown>>): void {
    Object.assign(globalThis, entries);
  },
};
