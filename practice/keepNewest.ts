/** Forgets the oldest entries beyond so many. */
export function keepNewest<Key>(entries: unknown[] | Map<Key, unknown>, most: number): void {
  if (Array.isArray(entries)) entries.splice(0, entries.length - most);
  else for (const oldest of entries.keys()) if (entries.size > most) entries.delete(oldest);
}
