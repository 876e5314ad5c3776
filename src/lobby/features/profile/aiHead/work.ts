/** What the picture service is doing for a player. */
export const Work = { none: -2, queued: -1, ready: 0, running: 1, review: 10 } as const;

/** In characters of Base64: a photo has to be smaller. */
export const TOO_LARGE = 1_048_576;

/** What it tells him over the IM link. */
export const News = { progress: 1, reviewed: 2, failed: 3 } as const;
