/** The codes with which the partner's SDK reports what became of a login or of a question for the player's profile. */
export const VkrSdkType = {
  init_success: 100,
  init_fail: 101,
  /** The message is the partner's session id. */
  login_success: 102,
  login_fail: 105,
  login_cancel: 106,
  /** The message is the profile as JSON text. */
  get_user_info_success: 40014001,
  get_user_info_fail: 40014002,
} as const;

/** The codes of a payment. They are those of the phone apps' stores. */
export const VkrPayType = { paid: 200, failed: 201, cancelled: 202, unreachable: 203 } as const;
