/** Set by the build. */
declare const TEXT: string;

export const text = TEXT;
