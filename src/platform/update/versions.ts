export const NO_VERSION = '1.0.0.0';

/** Below 0 when `b` is the newer one. Of two that agree as far as `a` goes, a longer `b` counts as newer. */
export function compareVersions(a: string, b: string): number {
  const [left, right] = [a, b].map(version => version.split('.').map(part => Number.parseInt(part, 10) || 0));
  const at = left.findIndex((part, i) => part !== (right[i] ?? 0));
  if (at >= 0) return left[at] - (right[at] ?? 0);
  return right.length > left.length ? -1 : 0;
}
