import { deployment } from '#framework/config/deployment';
import { md5 } from '../../digests';

const { urlSign: key } = deployment.keys;

export type SignedFields = Readonly<Record<string, string | number | undefined>>;

/** What the client has put into a query with `signUrl`, or nothing when the signature is not the client's. */
export function readSignedQuery(query: URLSearchParams, field: string): SignedFields | undefined {
  const secret = query.get(field) ?? '';
  const text = `appid=${query.get('appid')}|${field}=${secret}|${key}`;
  if (md5(text) !== query.get('signature')) return;
  const bytes = Buffer.from(secret, 'base64').map((byte, i) => byte - key.charCodeAt(i % key.length));
  return JSON.parse(Buffer.from(bytes).toString('latin1'));
}
