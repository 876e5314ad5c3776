import { UpdateManager } from './updateManager';

export { CheckCode } from './checkCode';
export { PackName } from './places';
export { UpdateManager };

/** Puts things where scripts of other bundles find them without an import. */
export const UpdateModule = {
  add: (things: object): void => void Object.assign(globalThis, things),
};

UpdateModule.add({ UpdateManager });
