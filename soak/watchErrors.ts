/** Where an error's message could give a secret away, only its name is logged. */
const isError = (value: unknown): boolean =>
  value instanceof Error || (typeof value === 'string' && /\b(Type|Range|Reference)Error\b/.test(value));

/**
 * Tells of all that is thrown: what nobody catches, and what the engine, a bus or a chain catches and only logs.
 * Whatever is logged goes to `logged`. Gives the way to stop watching.
 */
export function watchErrors(
  thrown: (error: unknown) => void,
  logged: (...values: unknown[]) => void = () => {},
): () => void {
  const before = { console: { ...console }, reportError: globalThis.reportError };
  for (const level of ['log', 'info', 'warn', 'error'] as const)
    console[level] = (...values) => {
      logged(...values);
      for (const value of values) if (isError(value)) thrown(value);
    };
  globalThis.reportError = thrown;
  process.on('unhandledRejection', thrown).on('uncaughtException', thrown);
  return () => {
    Object.assign(console, before.console);
    globalThis.reportError = before.reportError;
    process.off('unhandledRejection', thrown).off('uncaughtException', thrown);
  };
}
