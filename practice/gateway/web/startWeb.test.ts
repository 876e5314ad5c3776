import { expect, it } from 'vitest';
import type { HttpRequest } from '../../serveHttp';
import { testWorld } from '../world.fixture';
import { webAnswers } from './startWeb';

it('reads no more of a form than any form has', () => {
  const answer = webAnswers([{ 'POST /form': fields => String(fields.size) }], testWorld());
  const fieldsRead = (count: number) =>
    answer({
      method: 'POST',
      path: '/form',
      type: '',
      body: Buffer.from('a=1&'.repeat(count)),
    } as HttpRequest);
  expect([fieldsRead(3), fieldsRead(1_000_000)]).toEqual(['3', '100']);
});
