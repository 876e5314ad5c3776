/** How a purchase is paid. */
export const zhiFuType = {
  none: 0,
  /** WeChat and Alipay serve purchases inside web games. */
  wx: 1,
  zfb: 2,
  /** The store that the app comes from, or its SDK. */
  appstore: 100,
} as const;
export type ZhiFuType = (typeof zhiFuType)[keyof typeof zhiFuType];
