import '../quiet';

export { lobbyFrames, tableFrames } from './frameTimes';
export { rounds } from './rounds';
export { login, screens, tables } from './waits';
