export { featureModule as gameLoginModule } from '#framework/featureModule';
export { GameLoginManager } from './gameLoginManager';
