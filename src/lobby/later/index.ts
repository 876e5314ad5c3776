/**
 * What the lobby already asks of features that are still to be built: one file a feature. It asks the server for what
 * the lobby itself shows, and otherwise answers as the feature does while it is switched off. The feature then takes
 * the file's place.
 */
export * from './activities';
export * from './aiHead';
export * from './audition';
export * from './battlePass';
export * from './comingSoon';
export * from './dailySignIn';
export * from './feedbackActivity';
export * from './gameRecords';
export * from './isBuilt';
export * from './luckyBox';
export * from './mail';
export * from './newPlayers';
export * from './offers';
export * from './onlineMatch';
export * from './openFeature';
export * from './prizeMatch';
export * from './shake';
export * from './shop';
export * from './tasks';
export * from './treasure';
