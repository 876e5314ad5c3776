/** What a player's record names as its picture when the mini-game knows none. */
export const NO_WECHAT_HEAD = 'head_wx_defalut';
