import { urlEncode } from '../http/urls';
import { changeUrl, getPargamsFromUrl, getWXCodeFromUrl } from './pageAddress';
import { base64Encode, secretKeyEncode, signUrl } from './signedQuery';

/** Addresses and signed queries, as `Util.URL`. */
export const URL = {
  signUrl,
  secretKeyEncode,
  base64Encode,
  urlEncode,
  /** Texts arrive decoded already. */
  urlDecode: (text: string): string => text,
  getRoomAndTableIDFromUrl: getPargamsFromUrl,
  getWXCodeFromUrl,
  changeUrl,
};
