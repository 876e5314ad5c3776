export const weChatModule = {
  /** Makes each entry a global under its key. */
  add(entries: Readonly<Record<string, unknown>>): void {
    Object.assign(globalThis, entries);
  },
};
