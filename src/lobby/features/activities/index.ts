import './popupLimits';

export * from './entries/centres';
export * from './entries/comeback';
export * from './entries/hourAward';
export * from './entries/luckyBox';
export * from './entries/newPlayer';
export * from './entries/playPass';
export * from './entries/shake';
export * from './entries/tasks';
export * from './infiniteGold';
export * from './later/activities';
export * from './later/dailySignIn';
export * from './later/feedbackActivity';
export * from './later/luckyBox';
export * from './later/newPlayers';
export * from './later/shake';
export * from './later/tasks';
export * from './notices/subLobbyPopUpController';
