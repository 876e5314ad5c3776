import { BaoTiLeiXingID, UniquePackageName } from '#framework/config/edition';

/** The edition that this login bundle belongs to. */
const SkinId = BaoTiLeiXingID.DVSK;

/** The ending of the edition's bundle and class names. */
export const SkinName = `_${UniquePackageName[SkinId]}`;
