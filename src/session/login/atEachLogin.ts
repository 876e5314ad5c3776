/** What begins anew with each login in the lobby, also after a lost link. Those who need it add it here. */
export const atEachLogin = new Set<() => void>();
