import { host } from '../host/host';

let paths: string[] = [];

/** Folders whose files take the place of those in the app's package, the first before the others. */
export const getSearchPaths = (): string[] => [...paths];

export const setSearchPaths = (list: string[]): void => {
  paths = [...list];
};

/** Where the file of this name lies that the client has to use now. */
export function findFile(name: string): string | null {
  const { files } = host;
  if (!files) return null;
  const places = [...paths, files.packagePath].map(folder => folder.replace(/\/*$/, '/') + name);
  return places.find(place => files.exists(place)) ?? null;
}
