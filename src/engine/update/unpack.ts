import { type UnzipFileInfo, unzipSync } from 'fflate';
import { staysInside } from './safeName';

/** The upper half of an entry's attributes is the file's mode in Unix. */
const isLink = ({ attrs }: UnzipFileInfo): boolean => ((attrs >>> 28) & 0xf) === 0xa;

/**
 * The files of a zip archive by name. Throws when the archive is damaged, and also when it holds a link or a name that
 * leads out of the folder that it is meant for: then nothing of it can be trusted.
 */
export function unpack(archive: Uint8Array): Record<string, Uint8Array> {
  return unzipSync(archive, {
    filter: file => {
      if (isLink(file) || !staysInside(file.name)) throw new Error(`the archive holds "${file.name}"`);
      return !file.name.endsWith('/');
    },
  });
}
