/** What every feature module offers under a name of its own: it makes each entry of a map a global under its key. */
export const featureModule = {
  add(entries: object): void {
    Object.assign(globalThis, entries);
  },
};
