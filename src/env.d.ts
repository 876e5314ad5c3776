declare module 'virtual:bundles' {
  import type { Entry } from '#engine';
  export const bundles: Record<string, () => Promise<{ entries: Entry[] }>>;
  /** The bundles that have vector art. */
  export const withArt: string[];
}
