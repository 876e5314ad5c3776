import { shellPage, tellShell } from './shell';

/** The desktop shell's stand-in for local storage: filled once at start, given back to the shell at the end. */
export class LocalData {
  private static shared?: LocalData;

  static new(): LocalData {
    return (LocalData.shared ??= new LocalData());
  }

  private items = new Map<string, unknown>();

  loadData(): void {
    const { localData = '' } = shellPage;
    if (typeof localData !== 'string') return;
    try {
      const stored = JSON.parse(localData);
      if (stored === null || typeof stored !== 'object' || Array.isArray(stored))
        throw new Error('no record');
      this.items = new Map(Object.entries(stored));
    } catch {
      console.log('非法的本地存储数据!');
    }
  }

  saveData(): void {
    tellShell({ method: 'OnSaveLocalData', data: JSON.stringify(Object.fromEntries(this.items)) });
  }

  /** An empty value counts as absent. */
  getItem<T = string | null>(key: string, byDefault = null as T): T {
    return (this.items.get(String(key)) as T) || byDefault;
  }

  setItem(key: string, value: unknown): void {
    this.items.set(String(key), value);
  }

  /** The key stays, so that the shell forgets its old value too. */
  removeItem(key: string): void {
    if (this.getItem(key)) this.setItem(key, null);
  }

  clear(): void {
    this.items.clear();
  }
}

export const localData = LocalData.new();
