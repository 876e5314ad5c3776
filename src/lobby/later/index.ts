/**
 * What the lobby already asks of features that are still to be built: one file a feature, which answers as that
 * feature does while it is switched off. The feature itself then takes the file's place.
 */
export * from './activities';
export * from './audition';
export * from './battlePass';
export * from './comingSoon';
export * from './dailySignIn';
export * from './farewell';
export * from './gameRecords';
export * from './mail';
export * from './marquee';
export * from './newPlayers';
export * from './offers';
export * from './onlineMatch';
export * from './openFeature';
export * from './pluginGames';
export * from './prizeMatch';
export * from './shake';
export * from './shop';
