import { cfb } from '@noble/ciphers/aes.js';
import { deployment } from '#framework/config/deployment';

const ascii = (text: string) => Uint8Array.from(text, character => character.charCodeAt(0));

const IV = ascii(deployment.keys.iv);

/** The keys on which every link starts, until the server sends the link's own. */
export const bootstrapKeys = {
  direct: ascii(deployment.keys.bootstrap),
  desktopShell: ascii(deployment.keys.desktopShell),
};

/** The cipher of one link: AES in CFB mode with 128-bit segments, so that the length stays. */
export class Encrytion {
  private key: Uint8Array;

  constructor(private readonly bootstrapKey = bootstrapKeys.direct) {
    this.key = bootstrapKey;
  }

  resetKey(): void {
    this.key = this.bootstrapKey;
  }

  /**
   * Takes the key that the server sent. An empty one leaves the key as it is; false means that AES knows no key of
   * that length and nothing changed.
   */
  setKey(key: ArrayLike<number>): boolean {
    if (key.length === 0) return true;
    if (![16, 24, 32].includes(key.length)) return false;
    this.key = Uint8Array.from(key);
    return true;
  }

  // Packets are not chained: each starts afresh from the same initialisation vector, as the servers expect.

  /** Into `target`, which must not overlap, or into new bytes. */
  encrypt(plain: Uint8Array, target?: Uint8Array): Uint8Array {
    return cfb(this.key, IV).encrypt(plain, target);
  }

  decrypt(cipher: Uint8Array): Uint8Array {
    return cfb(this.key, IV).decrypt(cipher);
  }
}
