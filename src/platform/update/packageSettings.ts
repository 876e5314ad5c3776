import { getBundle, localStore } from '#engine';
import { isObject } from '#framework/util/jsonRecord';

/** What the installed package says of itself. */
export interface PackageSettings {
  /** The server set, as in `value` of `GameConfig`. */
  mode: number;
  channelid: number;
}

const PATH = 'config/package';

/** Holds the server set that was chosen on a test device, as a text. */
export const CHOSEN_MODE = 'hotChooseLayer_Mode';

export function chosenMode(): number | null {
  const text = localStore.getItem(CHOSEN_MODE) ?? '';
  return /^[012]$/.test(text) ? Number(text) : null;
}

/** Gives null when the package can't be read. */
export function readPackageSettings(done: (settings: PackageSettings | null) => void): void {
  const bundle = getBundle('resources');
  if (!bundle) return done(null);
  bundle.load(PATH, null, null, (error, asset) => done(error ? null : settingsIn(asset.data)));
}

/** The same at once. */
export const packageSettings = (): PackageSettings | null =>
  settingsIn(getBundle('resources')?.entries.find(({ path }) => path === PATH)?.content);

/** A JSON file arrives as its record, on some hosts as text. */
function settingsIn(content: unknown): PackageSettings | null {
  try {
    const settings = typeof content === 'string' ? JSON.parse(content) : content;
    if (!isObject(settings) || !(Number(settings.channelid) > 0)) return null;
    return { mode: Number(settings.mode), channelid: Number(settings.channelid) };
  } catch {
    return null;
  }
}
