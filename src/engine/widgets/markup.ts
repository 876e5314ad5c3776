import type { Run } from '../text/layout';
import type { TextStyle } from '../text/style';

interface Open {
  tag: string;
  style: TextStyle;
  link?: string;
}

const token = /<(\/?)(color|size|link|b|u)(?:=["']?([^<>"']*)["']?)?>|<br *\/?>/gi;

/**
 * Parses `<color=#FF7200>`, `<size=30>`, `<b>`, `<u>`, `<link=name>` with their closing tags, `<br/>` and line feeds
 * into runs. Anything else is text and is shown as it stands.
 */
export function parseMarkup(text: string, plain: TextStyle): Run[] {
  const runs: Run[] = [];
  let open: Open[] = [{ tag: '', style: plain }];
  const add = (piece: string) => {
    const { style, link } = open[open.length - 1];
    if (piece) runs.push(link === undefined ? { text: piece, style } : { text: piece, style, link });
  };
  let end = 0;
  for (const match of text.matchAll(token)) {
    add(text.slice(end, match.index));
    end = match.index + match[0].length;
    const tag = match[2]?.toLowerCase();
    if (!tag) add('\n');
    else if (!match[1]) open.push(inside(open[open.length - 1], tag, match[3] ?? ''));
    else open = closed(open, tag);
  }
  add(text.slice(end));
  return runs;
}

function inside({ style, link }: Open, tag: string, value: string): Open {
  if (tag === 'link') return { tag, style, link: value };
  const change: Partial<TextStyle> =
    tag === 'color'
      ? { color: value }
      : tag === 'size'
        ? { size: Number.parseFloat(value) || style.size }
        : tag === 'b'
          ? { bold: true }
          : { underline: true };
  return { tag, style: { ...style, ...change }, link };
}

/** Ends the innermost part with this tag, and whatever was left open in it. */
function closed(open: Open[], tag: string): Open[] {
  const at = open.map(o => o.tag).lastIndexOf(tag);
  return at < 0 ? open : open.slice(0, at);
}
