/** What a player shares with others. */
export const ShareType = {
  shareAward: 0,
  shareFriends: 1,
  shareNormal: 2,
  sharePrintScreen: 3,
  shareResult: 4,
} as const;
