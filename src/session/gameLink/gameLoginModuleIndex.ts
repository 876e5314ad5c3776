export { GameLoginManager } from './gameLoginManager';
export { gameLoginModule } from './gameLoginModule';
