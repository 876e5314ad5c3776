/**
 * Maps the address of each loading scene to a function that imports its screen, so that a module
 * is loaded only on demand.
 */
export const scenes = {
  'loading/scene/loading': () => import('../../src/startup/first/LoadingScreen'),
  'skin/dvsk/loading/scene/loading': () => import('../../src/startup/first/LoadingDVSKScreen'),
  'skin/tpmj/loading/scene/loading': () => import('../../src/startup/first/LoadingTPMJScreen'),
  'skin/trov/loading/scene/loading': () => import('../../src/startup/first/LoadingScreen'),
  'skin/vqsk/loading/scene/loading': () => import('../../src/startup/first/LoadingVQSKScreen'),
};
