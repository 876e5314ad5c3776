import { gcm } from '@noble/ciphers/aes.js';
import { managedNonce, randomBytes } from '@noble/ciphers/utils.js';
import { credentials, pageStore } from '#engine';
import { Bytes2Str, Str2Bytes } from '#framework/util/byteTexts';

const KEY = 'pageSecretsKey';

/** Made once for the device; the protected store alone holds it. */
function ownKey(): Uint8Array {
  const known = credentials.getItem(KEY);
  if (known) return Uint8Array.from(Str2Bytes(known)!);
  const made = randomBytes(32);
  credentials.setItem(KEY, Bytes2Str(made));
  return made;
}

/** JSON keeps every text exactly, also one that is no valid Unicode. */
const bytesOf = (text: string) => new TextEncoder().encode(JSON.stringify(text));

/** The name is sealed in, so that no record can be put in the place of another. */
const cipher = (name: string) => managedNonce(gcm)(ownKey(), bytesOf(name));

/**
 * Passwords and sessions that belong to one page of the browser. The protected store serves all pages at once, so
 * they lie in the page's own, encrypted.
 */
export const pageSecrets = {
  getItem(name: string): string | null {
    const sealed = pageStore.getItem(name);
    if (!sealed) return null;
    try {
      return JSON.parse(new TextDecoder().decode(cipher(name).decrypt(Uint8Array.from(Str2Bytes(sealed)!))));
    } catch {
      return null;
    }
  },

  setItem(name: string, text: string): void {
    pageStore.setItem(name, Bytes2Str(cipher(name).encrypt(bytesOf(text))));
  },
};
