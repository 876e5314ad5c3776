import { relative } from 'node:path';
import type { Node, SourceFile } from 'typescript/ast';
import { isNewExpression, isObjectLiteralExpression, isSpreadAssignment } from 'typescript/ast/is';
import type { Checker, Type } from 'typescript/sync';

/** The type of what a message is made from. */
const GIVEN = 'Given';

/**
 * Where a message is made from a record with a field that its layout lacks, and would drop. The compiler itself refuses
 * such a field only where it is written out, as in `new Message({ field })`.
 */
export function droppedFields(file: SourceFile, checker: Checker): string[] {
  const namesIn = (type: Type) => checker.getPropertiesOfType(type).map(({ name }) => name);
  const faults: string[] = [];
  const visit = (node: Node): void => {
    node.forEachChild(visit);
    if (!isNewExpression(node) || !node.arguments?.length || isWrittenOut(node.arguments[0])) return;
    const taken = checker.getContextualTypeForArgumentAtIndex(node, 0);
    const fields = taken && checker.getNonNullableType(taken);
    if (fields?.getAliasSymbol()?.name !== GIVEN) return;
    const [made, given] = checker.getTypeAtLocation([node, node.arguments[0]]);
    const known = new Set([fields, made].flatMap(namesIn));
    const dropped = namesIn(checker.getNonNullableType(given)).filter(name => !known.has(name));
    const line = file.text.slice(0, node.end).split('\n').length;
    const place = `${relative('', file.fileName)}:${line}`;
    if (dropped.length) faults.push(`${place}: the message has no ${dropped.join(', ')}`);
  };
  visit(file);
  return faults;
}

const isWrittenOut = (fields: Node): boolean =>
  isObjectLiteralExpression(fields) && !fields.properties.some(isSpreadAssignment);
