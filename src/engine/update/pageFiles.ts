import { answer, openDatabase } from '../host/database';
import { MemoryFiles } from './memoryFiles';

const STORE = 'files';

/** The files of a phone app that a page plays: held in memory, and kept by the browser from run to run. */
export class PageFiles extends MemoryFiles {
  private database: IDBDatabase | null = null;
  private changed = new Set<string>();
  private saving = Promise.resolve();

  static async open(): Promise<PageFiles> {
    const database = await openDatabase('files', [STORE]);
    const kept = database.transaction(STORE).objectStore(STORE);
    const [paths, contents] = await Promise.all([answer(kept.getAllKeys()), answer(kept.getAll())]);
    const files = new PageFiles();
    paths.forEach((path, i) => void files.write(String(path), contents[i]));
    files.database = database;
    return files;
  }

  override saved(): Promise<void> {
    return this.saving;
  }

  protected override put(path: string, data: Uint8Array | null): void {
    super.put(path, data);
    if (!this.database || !path.startsWith(this.writablePath)) return;
    if (!this.changed.size) {
      this.saving = this.saving.catch(() => {}).then(() => this.save());
      this.saving.catch(error => console.error(error));
    }
    this.changed.add(path);
  }

  /** What changes in one go is saved in one go, so that no later run finds half of it. */
  private save(): Promise<void> {
    const step = this.database!.transaction(STORE, 'readwrite');
    for (const path of this.changed) {
      const data = this.read(path);
      if (data) step.objectStore(STORE).put(data, path);
      else step.objectStore(STORE).delete(path);
    }
    this.changed.clear();
    return new Promise((resolve, reject) => {
      step.oncomplete = () => resolve();
      step.onabort = () => reject(step.error);
    });
  }
}
