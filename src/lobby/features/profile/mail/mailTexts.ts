const KEPT_OF_SUBJECT = 6;

/** A mail's markup as plain text: no colour, size or link comes from outside. */
export const plainText = (markup: string): string =>
  markup
    .replace(/<br \/>/gi, '\n\n')
    .replace(/&nbsp;/gi, '  ')
    .replace(/&[lr]dquo;/gi, '')
    .replaceAll('\r\n\r\n', '\n')
    .replace(/<\/?[a-z][^<>]*>/gi, '');

export function shortSubject(subject: string, longest: number): string {
  const characters = [...plainText(subject)];
  return characters.length > longest
    ? `${characters.slice(0, KEPT_OF_SUBJECT).join('')}..`
    : characters.join('');
}
