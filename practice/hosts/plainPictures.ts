const LOCAL = /^https(?=:\/\/([\d.]+|localhost)[:/])/;

/** In WeChat the client asks for every picture by HTTPS, which the local servers don't speak. */
export function fetchLocalPicturesPlainly(): void {
  if (typeof Image === 'undefined') return;
  const source = Object.getOwnPropertyDescriptor(Image.prototype, 'src')!;
  Object.defineProperty(Image.prototype, 'src', {
    ...source,
    set(address: string) {
      source.set!.call(this, address.replace(LOCAL, 'http'));
    },
  });
}
