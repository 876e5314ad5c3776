import { host } from '#engine';
import { findFile } from '#engine/update/searchPaths';

const FILE = 'resources/cert/cacert.pem';

/** The packaged CA certificates, for hosts whose own engine opens the links; a browser brings its own. */
export function caCertificate(): string | undefined {
  const needed = host.isNative && (host.os === 'android' || host.os === 'windows');
  return (needed && findFile(FILE)) || undefined;
}
