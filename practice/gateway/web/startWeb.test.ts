import { expect, it } from 'vitest';
import { fastest } from '../../fastest.fixture';
import type { HttpRequest } from '../../serveHttp';
import { testWorld } from '../world.fixture';
import { type Page, withPhoto } from './pages';
import { webAnswers } from './startWeb';

const MB = 1024 * 1024;

/** What a page that counts its fields answers to a form. */
function send(form: string, wrap = (page: Page) => page) {
  const count: Page = fields => `${fields.size} fields`;
  const body = Buffer.from(form);
  const request = { method: 'POST', path: '/form', type: '', body } as HttpRequest;
  return webAnswers([{ 'POST /form': wrap(count) }], testWorld())(request);
}

it('takes a megabyte only where a photo belongs, and no more fields than any form has', () => {
  expect([send('a=1&b=2'), send('a'.repeat(MB)), send('a=1&'.repeat(MB / 4), withPhoto)]).toEqual([
    '2 fields',
    413,
    '100 fields',
  ]);
});

it('reads a + about as fast as any other character', () => {
  const timeFor = (character: string) => fastest(() => send(character.repeat(2 * MB), withPhoto));
  expect(timeFor('+') / timeFor('a')).toBeLessThan(6);
});
