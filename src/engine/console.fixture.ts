import { vi } from 'vitest';

type Level = 'log' | 'warn' | 'error';

/** Silences these levels of the console, or all three; `vi.mocked(console.error)` still tells what was said. */
export function muteConsole(...levels: Level[]): void {
  const muted: Level[] = levels.length ? levels : ['log', 'warn', 'error'];
  for (const level of muted) vi.spyOn(console, level).mockImplementation(() => {});
}
