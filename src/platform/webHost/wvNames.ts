/** Event names of the messages between the client and a host app around its web view. */
export const WVEventName = {
  NORMAL: 'normal',
  /** An HTTP request that the host makes for the client. */
  NET: 'net',
  SYS: 'sys',
  VKR: 'vkr',
  LOAD_FINISH: 'loadFinish',
} as const;

export const WVNormalEventName = { LOGIN_INFO: 'loginInfo', LOGIN_PZBY: 'loginPZBY' } as const;

export const WVUtilType = {
  Keyboard: 'Keyboard',
  VkrCallBack: 'VkrCallBack',
  PackageInfo: 'PackageInfo',
} as const;

export const WVSysEventId = { Creator_SystemId: 0 } as const;
