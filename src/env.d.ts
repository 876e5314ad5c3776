declare module 'virtual:bundles' {
  import type { Listing } from '#engine';
  /** In a unit test a bundle comes whole, each screen as the `content` of its entry. */
  export const bundles: Record<string, () => Promise<Listing>>;
}
