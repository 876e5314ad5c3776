import { featureModule } from '#framework/featureModule';
import { UpdateManager } from './updateManager';

export { CheckCode } from './checkCode';
export { PackName } from './places';
export { featureModule as UpdateModule, UpdateManager };

// Scripts of other bundles find it without an import.
featureModule.add({ UpdateManager });
