export * from './gameZDSKLayer';
export * from './guideGame42205';
export * from './guideTask';
export * from './ruleLayer';
export * from './ruleLobby_42225';
