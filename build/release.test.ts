import { readFileSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { build, type Rolldown } from 'vite';
import { expect, it, onTestFinished, vi } from 'vitest';
import { testFolder } from '../practice/folder.fixture';

const ROOT = join(import.meta.dirname, '..');

const NOT_FOR_PLAYERS = /^(practice|gallery|settings\/practice)|(^|\/)demo\/|inspector|\.(sample|fixture)\./;

/** A build with the practice settings under another name, changed as a text. */
function ship(change: (practice: string) => string) {
  const name = join(testFolder(), 'shipped');
  writeFileSync(`${name}.json`, change(readFileSync(join(ROOT, 'settings/practice.json'), 'utf8')));
  vi.stubEnv('SETTINGS', name).stubEnv('NODE_ENV', 'production');
  onTestFinished(() => void vi.unstubAllEnvs());
  return build({
    root: ROOT,
    logLevel: 'silent',
    build: { write: false },
  }) as Promise<Rolldown.RolldownOutput>;
}

it('refuses settings without which nobody could buy', async () => {
  await expect(ship(text => text.replace(/"orders".*/, ''))).rejects.toThrow('shipped.json lacks orders');
});

it('leaves all that is for practice out of a build with other settings', { timeout: 120_000 }, async () => {
  const { output } = await ship(text => text.replaceAll('practice', 'shipping'));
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
