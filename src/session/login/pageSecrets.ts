import { gcm } from '@noble/ciphers/aes.js';
import { managedNonce } from '@noble/ciphers/utils.js';
import { pageKey, pageStore } from '#engine';
import { Bytes2Str, Str2Bytes } from '#framework/util/byteTexts';

/** JSON keeps every text exactly, also one that is no valid Unicode. */
const bytesOf = (text: string) => new TextEncoder().encode(JSON.stringify(text));

/** The name is sealed in, so that no record can be put in the place of another. */
const cipher = (name: string) => managedNonce(gcm)(pageKey(), bytesOf(name));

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
