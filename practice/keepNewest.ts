/** Forgets the oldest entries beyond so many. */
export function keepNewest(entries: Map<string, unknown>, most: number): void {
  for (const oldest of entries.keys()) if (entries.size > most) entries.delete(oldest);
}
