/** Prints a figure beside its goal, which it has to stay under. */
export function tell(what: string, value: number, unit: string, goal: number, more = ''): void {
  const shown = value < 10 ? value.toFixed(2) : Math.round(value);
  const verdict = value < goal ? '' : ', MISSED';
  console.info(`${what}: ${shown} ${unit} (goal: under ${goal}${verdict})${more && `; ${more}`}`);
}

export function milliseconds(run: () => unknown): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}

export const median = (times: number[]): number => [...times].sort((a, b) => a - b)[times.length >> 1];
