/** Has `load` run once for each address; only after a failure does the next call try again. */
export function onceEach<T>(load: (address: string) => Promise<T>): (address: string) => Promise<T> {
  const coming = new Map<string, Promise<T>>();
  return address => {
    const result =
      coming.get(address) ??
      load(address).catch((error: unknown) => {
        coming.delete(address);
        throw error;
      });
    coming.set(address, result);
    return result;
  };
}
