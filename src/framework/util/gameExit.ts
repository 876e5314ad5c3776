let leave: (() => void) | null = null;

/** What the phone's back key does at a table; nothing when there is no callback. */
export function setGameExitCallback(cb?: (() => void) | null): void {
  leave = cb ?? null;
}

export function gameExit(): void {
  leave?.();
}
