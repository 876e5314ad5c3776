export interface ClauseLine {
  kind: 'h1' | 'h2' | 'p';
  text: string;
}

/** The lines of an agreement, which is a plain web page of headings and paragraphs. */
export const clauseText = (page: string): ClauseLine[] =>
  [...page.matchAll(/<(h1|h2|p)>(.*?)<\/\1>/gs)].map(([, kind, text]) => ({
    kind: kind as ClauseLine['kind'],
    text: text.replace(/\s*\n\s*/g, ''),
  }));
