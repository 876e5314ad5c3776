import { readdirSync, readFileSync } from 'node:fs';
import { faultsOf, importsOf } from './layers';

const modules = ['src', 'practice'].flatMap(folder =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.tsx?$/.test(file))
    .map(file => `${folder}/${file.replaceAll('\\', '/')}`),
);
const faults = faultsOf(
  modules.flatMap(file => importsOf(file.replace(/^src\//, ''), readFileSync(file, 'utf8'))),
);

for (const fault of faults) console.error(fault);
console.log(`Checked the imports of ${modules.length} files: ${faults.length || 'no'} faults.`);
process.exitCode = faults.length ? 1 : 0;
