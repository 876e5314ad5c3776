const units = [
  ['亿', 100000000],
  ['万', 10000],
  ['千', 1000],
  ['百', 100],
] as const;

/** Writes a number in counts of 亿, 万, 千 and 百, from the high unit down to the low one: 12345 as 1万2千345. */
export function numberTozh(n: number | string, low = '千', high = '亿'): string {
  const whole = Math.trunc(Number.parseFloat(String(n)));
  if (Number.isNaN(whole)) return '';
  if (whole < 0) return `-${numberTozh(-whole, low, high)}`;
  const at = (name: string) => units.findIndex(u => u[0] === name);
  const last = at(low) < 0 ? units.length - 1 : at(low);
  let rest = whole;
  let text = '';
  for (const [name, value] of units.slice(Math.max(at(high), 0), last + 1)) {
    if (rest >= value) text += Math.floor(rest / value) + name;
    rest %= value;
  }
  return text && !rest ? text : text + rest;
}

const digits = '零一二三四五六七八九';
const places = ['', ...'十百千万十百千亿十百千万十百千亿'];

/** Writes a whole number of up to 17 digits in Chinese numerals: 105 as 一百零五. */
export function convertToChinaNum(n?: number | null): string {
  if (!n) return '零';
  const written = [...String(n)]
    .map((digit, i, all) => digits[Number(digit)] + places[all.length - 1 - i])
    .join('');
  return written
    .replace(/零[千百十]/g, '零')
    .replace(/十零/g, '十')
    .replace(/零+/g, '零')
    .replace(/零([亿万])/g, '$1')
    .replace(/亿万/g, '亿')
    .replace(/零$/, '')
    .replace(/^一十/, '十');
}
