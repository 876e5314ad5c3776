/** Editions of the app. `TROV` is the collection edition: the only one without a skin. */
export const BaoTiLeiXingID = { DVSK: 1, TROV: 2, TPMJ: 3, VQSK: 4 } as const;

/** Edition codes. A skin's bundles, scenes, classes and prefabs end in "_" and its code. */
export const UniquePackageName: Record<number, string> = {
  [BaoTiLeiXingID.DVSK]: 'DVSK',
  [BaoTiLeiXingID.TROV]: 'TROV',
  [BaoTiLeiXingID.TPMJ]: 'TPMJ',
  [BaoTiLeiXingID.VQSK]: 'VQSK',
};

/** The bundle and the name ending of the variants that all skins share. */
export const SkinCommonBundleName = 'commonSkin';
export const SkinCommonName = '_commonSkin';
