/** Keys of the local storage. */
export const LocalStorageConfig = {
  /** The WeChat nickname that was last sent as the player's own. */
  weiXin_Try_Change_NickName: 'weiXin_Try_Change_NickName',
} as const;
