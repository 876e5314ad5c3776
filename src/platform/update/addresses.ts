import { Net } from '#framework/http/net';
import { isObject } from '#framework/util/jsonRecord';
import type { ServerManifest, UpdateAnswer } from './manifests';

type Answered<T> = (error: unknown, answer?: T) => void;

/** Asks where the newest manifest lies. The list is used up on the way to the first usable answer. */
export const getFanHuiYuanChengUrl = (addresses: string[], cb: Answered<UpdateAnswer>): void =>
  firstAnswer(addresses, 'manifest_url', cb);

/** Fetches the newest manifest. */
export const getRemoteManifestByUrl = (addresses: string[], cb: Answered<ServerManifest>): void =>
  firstAnswer(addresses, 'update_url', cb);

/** An answer without the field counts as none. */
function firstAnswer<T>(addresses: string[], field: keyof T & string, cb: Answered<T>): void {
  const address = addresses.shift()?.replace(/%s%s/gi, 'hotfix');
  if (address === undefined) {
    cb('err');
    return;
  }
  Net.ajax.get(address, null, (error, answer) => {
    console.log(`getRemoteManifestByUrl ${error ? 'err' : 'get'}:`, address, JSON.stringify(answer));
    if (!error && isObject(answer) && Array.isArray(answer[field])) cb(null, answer as T);
    else firstAnswer(addresses, field, cb);
  });
}
