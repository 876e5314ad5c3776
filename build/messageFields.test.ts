import { resolve } from 'node:path';
import { API } from 'typescript/sync';
import { expect, it } from 'vitest';
import { droppedFields } from './messageFields';

const MADE = `
import { gameMessage, structure, u8 } from '#net/messages/declare';

class Rule extends gameMessage(1, { rounds: u8 }) {}
class Seat extends structure({ seat: u8 }) {}
const rule = { rounds: 4, trust: 1 };
const known = { rounds: 4, appid: 1 };

new Rule(rule);
new Rule({ ...rule, rounds: 8 });
new Seat(Math.random() < 0.5 ? null : { ...{ seat: 1, name: '' } });
new Rule(known);
new Rule({ ...known });
new Rule(new Rule());
new Rule();
new Map(Object.entries(rule));
`;

it('finds what a message would drop of a record', () => {
  const file = resolve('build/made.ts');
  const api = new API();
  const { options } = api.parseConfigFile('tsconfig.json');
  const snapshot = api.createSnapshot({
    fileSystem: { kind: 'layer', files: { [file]: MADE } },
    createPrograms: [{ rootFiles: [file], compilerOptions: options }],
  });
  const [{ program, checker }] = snapshot.getProjects();
  const faults = droppedFields(program.getSourceFile(file)!, checker);
  api.close();
  expect(faults).toEqual([
    expect.stringMatching(/:9: .* trust$/),
    expect.stringMatching(/:10: .* trust$/),
    expect.stringMatching(/:11: .* name$/),
  ]);
});
