/** Removes all white space, inside too. */
export const trim = (text: string): string => text.replace(/\s/g, '');

/** Capitalises the first word that begins with a small letter, and no other. */
export const firstToUpperCase = (text = ''): string => text.replace(/(^| )[a-z]/, at => at.toUpperCase());
