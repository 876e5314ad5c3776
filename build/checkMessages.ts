import { API } from 'typescript/sync';
import { droppedFields } from './messageFields';

const api = new API();
const { fileNames, options } = api.parseConfigFile('tsconfig.json');
const program = api.createProgram(fileNames, options);
const { checker } = program.getProject();
const faults = fileNames.flatMap(file => droppedFields(program.getSourceFile(file)!, checker));
api.close();

for (const fault of faults) console.error(fault);
console.log(`Checked the fields of messages: ${faults.length || 'no'} faults.`);
process.exitCode = faults.length ? 1 : 0;
