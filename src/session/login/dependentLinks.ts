/** The restarts of links that have to begin anew with each login in the lobby. The services behind them add them. */
export const dependentLinks = new Set<() => void>();
