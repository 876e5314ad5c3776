// Turns each .proto file of this folder into the table that the client and the local servers load. An operator puts
// the definitions of his own servers in their place.
//
//   node protocol/generate.mjs            writes src/net/messages/catalogue/*.ts
//   node protocol/generate.mjs --check    fails when one of them is out of date

import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import protobuf from 'protobufjs';

const source = fileURLToPath(new URL('.', import.meta.url));
const target = fileURLToPath(new URL('../src/net/messages/catalogue/', import.meta.url));

/** One property of the table; its content stands on lines of its own. */
function property(indent, name, opening, lines, closing) {
  const content = lines.length ? `\n${lines.join('')}${indent}` : '';
  return `${indent}${name}: ${opening}${content}${closing},\n`;
}

/** The field's type as the table names it: a scalar, or a message by its path inside the package. */
function typeOf({ fullName, type, map, resolvedType }, packageName) {
  if (map) throw new Error(`${fullName}: map fields are not supported`);
  if (!resolvedType) return type;
  if (resolvedType instanceof protobuf.Enum) return 'int32';
  const [, home, ...path] = resolvedType.fullName.split('.');
  if (home !== packageName) throw new Error(`${fullName}: its type stands in another package`);
  return path.join('.');
}

function render(member, indent, packageName) {
  const inner = `${indent}  `;
  if (member instanceof protobuf.Enum) {
    const values = Object.entries(member.values).map(([name, value]) => `${inner}${name}: ${value},\n`);
    return property(indent, member.name, 'enumeration({', values, '})');
  }
  const fields = member.fieldsArray.map(field => {
    const rule = field.repeated ? `, '${field.packed ? 'packed' : 'repeated'}'` : '';
    return `${inner}${field.name}: [${field.id}, '${typeOf(field, packageName)}'${rule}],\n`;
  });
  const nested = member.nestedArray.map(each => render(each, inner, packageName));
  return property(indent, member.name, '{', [...fields, ...nested], '}');
}

function table(file) {
  const root = new protobuf.Root();
  protobuf.parse(readFileSync(source + file, 'utf8'), root, { keepCase: true });
  root.resolveAll();
  const [{ name, nestedArray }] = root.nestedArray;
  const members = nestedArray.map(each => render(each, '  ', name)).join('');
  const needed = members.includes('enumeration(') ? "import { enumeration } from '../enumeration';\n\n" : '';
  const heading = `// Made from protocol/${file} by protocol/generate.mjs.\n`;
  return `${heading}${needed}export const ${name} = {\n${members}} as const;\n`;
}

for (const file of readdirSync(source).filter(name => name.endsWith('.proto'))) {
  const made = target + file.replace(/proto$/, 'ts');
  const content = table(file);
  if (!process.argv.includes('--check')) {
    writeFileSync(made, content);
  } else if (!existsSync(made) || readFileSync(made, 'utf8') !== content) {
    console.error(`${made} is out of date: run node protocol/generate.mjs`);
    process.exitCode = 1;
  }
}
