import { readdirSync, readFileSync } from 'node:fs';
import { faultsOf, importsOf } from './layers';

const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter(file => /\.tsx?$/.test(file))
  .map(file => file.replaceAll('\\', '/'));
const faults = faultsOf(files.flatMap(file => importsOf(file, readFileSync(`src/${file}`, 'utf8'))));

for (const fault of faults) console.error(fault);
console.log(`Checked the imports of ${files.length} files: ${faults.length || 'no'} faults.`);
process.exitCode = faults.length ? 1 : 0;
