import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { build, type Rolldown } from 'vite';
import { beforeAll, expect, it, vi } from 'vitest';
import { hostScript } from '../practice/hosts/hostPlugin';
import { isModern, isNewer, partsOf } from './newerSyntax.fixture';

const ROOT = join(import.meta.dirname, '..');

const NOT_FOR_PLAYERS = /^(practice|gallery|settings\/practice)|(^|\/)demo\/|inspector|\.(sample|fixture)\./;

/** A build with the practice settings under another name, changed as a text. */
async function ship(change: (practice: string) => string) {
  const folder = mkdtempSync(join(tmpdir(), 'settings-'));
  const name = join(folder, 'shipped');
  writeFileSync(`${name}.json`, change(readFileSync(join(ROOT, 'settings/practice.json'), 'utf8')));
  vi.stubEnv('SETTINGS', name).stubEnv('NODE_ENV', 'production');
  try {
    const built = await build({ root: ROOT, logLevel: 'silent', build: { write: false } });
    return (built as Rolldown.RolldownOutput).output;
  } finally {
    vi.unstubAllEnvs();
    rmSync(folder, { recursive: true });
  }
}

let output: Rolldown.RolldownOutput['output'];

beforeAll(async () => {
  output = await ship(text => text.replaceAll('practice', 'shipping'));
}, 120_000);

const textOf = (file: (typeof output)[number]): string =>
  file.type === 'chunk' ? file.code : String(file.source);

it.each([
  ['buy', 'orders', /"orders".*/, ''],
  ['log in', 'servers.lobby[2]', /("lobby": \[[^,]*).*]/, '$1]'],
])('refuses settings without which nobody could %s', async (_, missing, part, left) => {
  await expect(ship(text => text.replace(part, left))).rejects.toThrow(`shipped.json lacks ${missing}`);
});

it('leaves all that is for practice out of a build with other settings', () => {
  const chunks = output.filter(file => file.type === 'chunk');
  const modules = chunks.flatMap(({ modules }) =>
    Object.keys(modules).filter(id => modules[id].renderedLength),
  );
  const names = [...modules.map(id => relative(ROOT, id)), ...output.map(({ fileName }) => fileName)];
  expect(names).toContain('src/platform/payment/sanFangFuManager.ts');
  expect(names.filter(each => NOT_FOR_PLAYERS.test(each))).toEqual([]);
  const mentions = output.filter(file => /practice[-A-Z]/.test(textOf(file)));
  expect(mentions.map(({ fileName }) => fileName)).toEqual([]);
});

it('is written for the oldest browsers that the README names, and its page for older ones, too', async () => {
  const code = output.filter(({ fileName }) => fileName.endsWith('.js')).map(textOf);
  expect([...code, await hostScript()].flatMap(script => partsOf(script, isNewer))).toEqual([]);
  const page = textOf(output.find(({ fileName }) => fileName === 'index.html')!);
  const scripts = [...page.matchAll(/<script(?: nomodule)?>(.*?)<\/script>/gs)].map(([, script]) => script);
  expect(scripts).toHaveLength(2);
  expect(scripts.flatMap(script => partsOf(script, isModern))).toEqual([]);
});
