import { parseAst } from 'vite';

interface Part {
  type?: string;
  kind?: string;
  attributes?: unknown[];
  value?: unknown;
  regex?: { pattern: string; flags: string };
}

/** Patterns that Safari 15.4 can't read, or neither of the two, also where they are still a text. */
const NEWER_PATTERN = /\(\?<[=!]|\(\?[ims-]+:/;

/** What neither Chrome 92 nor Safari 15.4 can read, or only one of them. */
export const isNewer = ({ type = '', kind, attributes, value, regex }: Part): boolean =>
  /^(StaticBlock|AccessorProperty|Decorator)$/.test(type) ||
  (type === 'VariableDeclaration' && !!kind?.endsWith('using')) ||
  (/^(Import|Export)/.test(type) && !!attributes?.length) ||
  (type === 'TemplateElement' && NEWER_PATTERN.test((value as { raw: string }).raw)) ||
  (type === 'Literal' && NEWER_PATTERN.test(regex?.pattern ?? String(value))) ||
  !!regex?.flags.includes('v');

/** What came after the browsers that know no modules. */
export const isModern = ({ type = '', kind }: Part): boolean =>
  /^(Arrow|Await|Chain|Class|ForOf|Meta|Spread|Tagged|Template|Yield)|(Pattern|RestElement)$/.test(type) ||
  (type === 'VariableDeclaration' && kind !== 'var');

/** The places in a script where such parts begin. */
export function partsOf(script: string, isWanted: (part: Part) => boolean): string[] {
  const found: string[] = [];
  const visit = (part: unknown): void => {
    if (typeof part !== 'object' || !part) return;
    if ('start' in part && isWanted(part as Part)) found.push(script.slice(Number(part.start)).slice(0, 80));
    for (const inner of Object.values(part)) visit(inner);
  };
  visit(parseAst(script));
  return found;
}
