/** For a whole test, in ms. It may play hands in a browser that draws in software, on a busy machine. */
export const PATIENCE = 300_000;

/** For any one thing that a test waits for. */
export const LONGEST_WAIT = 60_000;
