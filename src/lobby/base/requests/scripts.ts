/** The numbers of the server's scripts that are not one feature's own. */
export const Script = {
  lobbyRecord: 7757,
  vip: 7760,
  relief: 7763,
  auditionScore: 7776,
  revengeGift: 7782,
  doubleGift: 7808,
  replays: 7810,
  playPasses: 7812,
  mysteryGift: 7821,
  bankruptGift: 7836,
  noLossGift: 7847,
  newPlayerHelp: 7851,
} as const;
