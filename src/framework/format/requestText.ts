/**
 * The parameter text of the script requests: a=1;b="x". It is the record's JSON text with "=" for a quote and a
 * colon, ";" for a comma and a quote, and the outer marks cut off. What stands inside a text value is left alone.
 */
export function objToStr(record: object): string {
  return JSON.stringify(record)
    .replace(
      /(,?)"((?:[^"\\]|\\.)*)"(:?)/g,
      (_, comma: string, text: string, colon: string) => (comma ? ';' : '"') + text + (colon ? '=' : '"'),
    )
    .slice(2, -1);
}

/** Reads the members of a JSON object that came without its braces. */
export function strToObj(text: string): unknown {
  return JSON.parse(`{${text}}`);
}

/** Reads an object that is JSON but for one field, in the middle, whose value is a brace-enclosed text with commas. */
export function parseStrToJson(text: string): Record<string, unknown> {
  const pieces = text.split(',');
  const last = pieces.length - 1;
  const open = pieces.findIndex((piece, i) => i > 0 && i < last && piece.includes('{'));
  if (open < 0) return JSON.parse(text);
  const close = pieces.findIndex((piece, i) => i >= open && i < last && piece.includes('}'));
  const odd = pieces.splice(open, (close < 0 ? last : close + 1) - open);
  return withOddField(pieces, odd.join(','));
}

/** Reads an object that is JSON but for one text field that holds a query of several "&"-joined parts. */
export function parseStrToJson2(text: string): Record<string, unknown> {
  const from = text.lastIndexOf(',', text.indexOf('&'));
  const to = text.indexOf(',', text.lastIndexOf('&'));
  return withOddField([text.slice(0, from), text.slice(to + 1)], text.slice(from + 1, to));
}

function withOddField(outer: string[], odd: string): Record<string, unknown> {
  const colon = odd.indexOf(':');
  const record = JSON.parse(outer.join(','));
  record[JSON.parse(odd.slice(0, colon))] = odd.slice(colon + 2, -1);
  return record;
}
