/** Milliseconds that something takes when nothing else holds the machine up. */
export function fastest(act: () => unknown): number {
  const times = Array.from({ length: 8 }, () => {
    const start = performance.now();
    act();
    return performance.now() - start;
  });
  return Math.min(...times);
}
