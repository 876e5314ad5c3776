import divisions from 'china-area-data/data.json';

/** For the code of a division, the names of its parts by their codes. */
const DistrictList: Partial<Record<string, Record<string, string>>> = divisions;
const COUNTRY = '86';

/** The names of a province, a city in it and a county in that; empty where none is chosen. */
export type Region = readonly [province: string, city: string, county: string];

/** The divisions that lie right below these, by ascending code; none below a name that the table does not know. */
export function divisionsIn(names: readonly string[]): string[] {
  let parts = DistrictList[COUNTRY];
  for (const name of names) {
    const [code] = Object.entries(parts ?? {}).find(([, known]) => known === name) ?? [];
    parts = code ? DistrictList[code] : undefined;
  }
  return Object.values(parts ?? {});
}

/** A choice presets the level below it, and clears the one below that. */
export function withChoice(region: Region, level: number, name: string): Region {
  const chosen = [...region.slice(0, level), name];
  const [province, city = '', county = ''] = [...chosen, ...divisionsIn(chosen).slice(0, 1)];
  return [province, city, county];
}

export const isWithoutCounties = (province: string, city: string): boolean =>
  divisionsIn([province]).includes(city) && !divisionsIn([province, city]).length;
