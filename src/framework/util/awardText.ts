type Kind = '=' | '{' | '}' | ';' | 'word' | 'text' | 'end';

interface Token {
  kind: Kind;
  value: string;
}

/** A sign; a text in long brackets ("[[…]]", "[=[…]=]"), double or single quotes; or a word up to the next sign. */
const TOKEN = /\s*(?:([={};])|\[(=*)\[([\s\S]*?)\]\2\]|("(?:[^"\\]|\\.)*")|'([^']*)'|([^\s={};][^={};]*))/g;

function* tokensOf(source: string): Generator<Token, Token> {
  for (const [, sign, , long, quoted, single, word] of source.matchAll(TOKEN)) {
    if (sign) yield { kind: sign as Kind, value: sign };
    else if (word) yield { kind: 'word', value: word.trim() };
    else yield { kind: 'text', value: long ?? single ?? JSON.parse(quoted) };
  }
  return { kind: 'end', value: '' };
}

type Tokens = Iterator<Token, Token>;

function readFields(tokens: Tokens, end: Kind): Record<string, unknown> {
  const fields: [string, unknown][] = [];
  let next = tokens.next().value;
  while (next.kind !== end) {
    if (next.kind !== 'word' || tokens.next().value.kind !== '=') throw new Error('no key');
    fields.push([next.value, readValue(tokens)]);
    next = tokens.next().value;
    // The server leaves it out behind "]]" and "}".
    if (next.kind === ';') next = tokens.next().value;
  }
  return Object.fromEntries(fields);
}

function readValue(tokens: Tokens): unknown {
  const { kind, value } = tokens.next().value;
  if (kind === '{') return readFields(tokens, '}');
  if (kind === 'text') return value;
  const number = Number(value);
  return kind === 'word' && !Number.isNaN(number) ? number : JSON.parse(value);
}

/**
 * Reads the server's award texts, such as `propsid=3;name=[[a;b]];more={count=1;};`. An unreadable one gives an empty
 * record.
 */
export function formatLuaAwardData(text?: string | null): Record<string, unknown> {
  try {
    return readFields(tokensOf(text ?? ''), 'end');
  } catch {
    return {};
  }
}
