import { adCodes } from './adCodes';

/** The codes with which the phone's native layer reports results. */
export const SDK_FLAG = {
  /** Every code from here to `LOGIN_END` belongs to a login. */
  LOGIN_START: 101,
  /** The message is a JSON text with `uid` and `session`. */
  LOGIN_SUCCESS: 102,
  LOGIN_ERROR: 105,
  /** The player has left the native login. */
  LOGIN_CLOSE: 106,
  LOGIN_END: 199,

  DOWNLOAD_PHOTO_TO_ALBUM_SUCCESS: 1112,
  DOWNLOAD_PHOTO_TO_ALBUM_FAIL: 1113,
  // The native layer has one code for both ends of a save.
  SAVE_PHOTO_TO_ALBUM_SUCCESS: 1124,
  SAVE_PHOTO_TO_ALBUM_FAIL: 1124,

  PHOTO_CROP_SUCCESS: 2401,
  PHOTO_CROP_FAIL: 2402,
  PHOTO_CROP_CANCEL: 2403,
  /** The message is the photo's address. */
  PHOTO_UPLOAD_SUCCESS: 2411,
  PHOTO_UPLOAD_FAIL: 2412,
  /** The player has refused access to the photos. */
  SHOU_QUAN_ERROR: 2414,

  POLICY_HAS: 85006,
  POLICY_NOHAS: 85007,
  POLICY_SUCCESS: 85008,
  POLICY_FAILED: 85009,

  ...adCodes,
};
