import { getBundle } from '#engine';
import { isObject } from '#framework/util/jsonRecord';
import { chosenEnvironment } from '../logs/environments';

/** What the installed package says of itself. */
export interface PackageSettings {
  /** The server set, as in `value` of `GameConfig`. */
  mode: number;
  channelid: number;
}

/** With the server set that was chosen on a test device. Null when the package can't be read. */
export function readPackageSettings(done: (settings: PackageSettings | null) => void): void {
  getBundle('resources')!.load('config/package', null, null, (error, asset) => {
    const settings = error ? null : settingsIn(asset.data);
    const chosen = chosenEnvironment.mode();
    if (settings && /^[012]$/.test(chosen)) settings.mode = Number(chosen);
    done(settings);
  });
}

/** A JSON file arrives as its record, on some hosts as text. */
function settingsIn(content: unknown): PackageSettings | null {
  try {
    const settings = typeof content === 'string' ? JSON.parse(content) : content;
    if (!isObject(settings) || !(settings.channelid > 0)) return null;
    return { mode: Number(settings.mode), channelid: Number(settings.channelid) };
  } catch {
    return null;
  }
}
