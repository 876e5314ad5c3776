/**
 * True for a file name that leads from a folder to a place inside it. Names from manifests and archives are used only
 * then: they come from outside and must not reach any other file.
 */
export const staysInside = (name: string): boolean =>
  name !== '' && !/^\/|^[a-z]:|\\|\0|(^|\/)\.\.(\/|$)/i.test(name);
