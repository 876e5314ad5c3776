/** An id that this browser has made up for itself and keeps under the name. */
export function ownId(name: string): string {
  const id = localStorage.getItem(name) ?? String(crypto.getRandomValues(new BigUint64Array(1)));
  localStorage.setItem(name, id);
  return id;
}
