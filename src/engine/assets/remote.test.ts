/*
 * Holds remote pictures to web addresses: other schemes and bare paths end in an error, while
 * upper-case HTTPS still counts.
 */
import { expect, it } from 'vitest';
import { loadRemotePicture } from './remote';

/**
 * Both outcomes resolve, so a test can look at either.
 */
const load = (url: string) =>
  new Promise(resolve => loadRemotePicture(url, (error, picture) => resolve(error ?? picture)));

it.each(['data:image/png;base64,AA==', 'file:///etc/hosts', 'res/texture/a'])(
  'loads nothing from %s',
  async url => {
    expect(await load(url)).toBeInstanceOf(Error);
  },
);

it('knows a picture by its address', async () => {
  expect(await load('HTTPS://a.test/b.png')).toMatchObject({ id: 'HTTPS://a.test/b.png', width: 1 });
});
