/*
 * Keeps files in one flat map from full path to bytes. Folders are only prefixes of those paths,
 * so one exists just as long as a file lies below it. Lookups below a folder scan all keys, and
 * PageFiles overrides put to learn what it has to save.
 */
import type { HostFiles } from '../host/host';

const asFolder = (path: string): string => path.replace(/\/*$/, '/');

/** Files that last as long as the process. */
export class MemoryFiles implements HostFiles {
  readonly writablePath = '/storage/';
  readonly packagePath = '/package/';
  private held = new Map<string, Uint8Array>();

  exists(path: string): boolean {
    return this.held.has(path) || this.below(path).length > 0;
  }

  read(path: string): Uint8Array | null {
    return this.held.get(path) ?? null;
  }

  write(path: string, data: Uint8Array): boolean {
    this.put(path, data);
    return true;
  }

  rename(from: string, to: string): boolean {
    const file = this.held.get(from);
    // A folder moves file by file: from /storage/a/ to /storage/ab/, the file /storage/a/b/2 keeps
    // its rest b/2 and becomes /storage/ab/b/2.
    const moved: [string, Uint8Array][] = file
      ? [[to, file]]
      : this.below(from).map(path => [
          asFolder(to) + path.slice(asFolder(from).length),
          this.held.get(path)!,
        ]);
    // Leaving here keeps the target intact when there is nothing to move.
    if (!moved.length) return false;
    this.remove(from);
    this.remove(to);
    for (const [path, data] of moved) this.put(path, data);
    return true;
  }

  remove(path: string): void {
    for (const gone of [path, ...this.below(path)]) this.put(gone, null);
  }

  list(path: string): string[] {
    const start = asFolder(path).length;
    const found = new Set<string>();
    for (const file of this.below(path)) {
      // Listing a with the file a/b/2 adds a/b/ first and then the file; the set keeps a folder
      // with several files from appearing twice.
      for (let at = file.indexOf('/', start); at > 0; at = file.indexOf('/', at + 1))
        found.add(file.slice(0, at + 1));
      found.add(file);
    }
    return [...found];
  }

  saved(): Promise<void> {
    return Promise.resolve();
  }

  /** Every change goes through here; null removes a file. */
  protected put(path: string, data: Uint8Array | null): void {
    // An empty array is still truthy, so a file of zero bytes is kept.
    if (data) this.held.set(path, data);
    else this.held.delete(path);
  }

  private below(path: string): string[] {
    const folder = asFolder(path);
    return [...this.held.keys()].filter(file => file.startsWith(folder));
  }
}
