import { readFileSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { build, type Rolldown } from 'vite';
import { expect, it, onTestFinished, vi } from 'vitest';
import { testFolder } from '../practice/folder.fixture';

const ROOT = join(import.meta.dirname, '..');

const NOT_FOR_PLAYERS = /^(practice|gallery|settings\/practice)|(^|\/)demo\/|inspector|\.(sample|fixture)\./;

it('leaves all that is for practice out of a build with other settings', { timeout: 120_000 }, async () => {
  const name = join(testFolder(), 'shipped');
  const practice = readFileSync(join(ROOT, 'settings/practice.json'), 'utf8');
  writeFileSync(`${name}.json`, practice.replaceAll('practice', 'shipping'));
  vi.stubEnv('SETTINGS', name).stubEnv('NODE_ENV', 'production');
  onTestFinished(() => void vi.unstubAllEnvs());

  const { output } = (await build({
    root: ROOT,
    logLevel: 'error',
    build: { write: false },
  })) as Rolldown.RolldownOutput;

  const chunks = output.filter(file => file.type === 'chunk');
  const modules = chunks.flatMap(({ modules }) =>
    Object.keys(modules).filter(id => modules[id].renderedLength),
  );
  const names = [...modules.map(id => relative(ROOT, id)), ...output.map(({ fileName }) => fileName)];
  expect(names).toContain('src/platform/payment/sanFangFuManager.ts');
  expect(names.filter(each => NOT_FOR_PLAYERS.test(each))).toEqual([]);
  const mentions = output.filter(file =>
    /practice[-A-Z]/.test(file.type === 'chunk' ? file.code : String(file.source)),
  );
  expect(mentions.map(({ fileName }) => fileName)).toEqual([]);
});
