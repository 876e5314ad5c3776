/** An IPv4 address as a number; nothing for a name. */
const getIpNum = (host: string): number =>
  /^\d+(\.\d+){3}$/.test(host)
    ? host.split('.').reduce((sum, part) => sum * 256 + Number(part), 0)
    : Number.NaN;

const innerRanges = [
  ['10.0.0.0', '10.255.255.255'],
  ['172.16.0.0', '172.31.255.255'],
  ['192.168.0.0', '192.168.255.255'],
  ['127.0.0.0', '127.255.255.255'],
].map(range => range.map(getIpNum));

export function isInnerIP(host: string): boolean {
  const ip = getIpNum(host);
  return innerRanges.some(([first, last]) => first <= ip && ip <= last);
}

/** Where WeChat sends the player back to: the page without its parameters, as a full and secure address. */
export function returnAddress(page: string): string {
  const plain = page.split(/[?#]/)[0].replace(/^(https?|ftp|www):\/\//, 'https://');
  if (plain.endsWith('/')) return `${plain}index.html`;
  return plain.split('/').includes('index.html') ? plain : `${plain}/index.html`;
}
