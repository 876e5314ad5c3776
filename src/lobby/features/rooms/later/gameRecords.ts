import { pfbm } from '#framework/ui/pfbm';

/** The player card leads to the games that are kept on the device; until it is built, the private rooms do. */
export const openGameRecords = (): void => void pfbm.async().ui('recordLayerUC').show().playAnimation();
