/** The bundle whose screen is being built: pictures without a bundle name belong to it. */
export const building = { bundleName: '' };
