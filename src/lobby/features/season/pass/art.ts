export const passArt = (name: string): string => `hall:res/texture/rivEvivEdav/${name}`;

/** The outline of words on blue. */
export const NIGHT = '#162E5C';
