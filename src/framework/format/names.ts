import { columns, getBLen } from './width';

/** Names of up to `max` characters stay whole, however wide; longer ones are cut by width. */
export function dealNickName(name: string, max = 6): string {
  return !name || [...name].length <= max ? name : getStringObjectByBytes(name, max);
}

/** Cuts every name that is wider than `max`. */
export function dealNickNameShort(name: string, max = 6): string {
  return getBLen(name) <= max ? name : getStringObjectByBytes(name, max);
}

export function dealNickNameEx(name: string, max = 6): string {
  return name && getStringObjectByBytesEx(name, max);
}

/** The beginning of a text up to a width, with "..." when something was cut. Here only ASCII is narrow. */
export function getStringObjectByBytes(text: string, max: number): string {
  let width = 0;
  let kept = '';
  for (const char of text) {
    width += columns(char, 0x7f);
    if (width > max) return `${kept}...`;
    kept += char;
  }
  return kept;
}

/** Cuts by characters, not by width. */
export function getStringObjectByBytesEx(text: string, max: number): string {
  const chars = [...text];
  return chars.length > max ? `${chars.slice(0, max).join('')}...` : text;
}

/** Hides the second and the third character. */
export function getNameWithTwoStar(name: string): string {
  return [...name].map((char, i) => (i === 1 || i === 2 ? '*' : char)).join('');
}
