import { readFileSync } from 'node:fs';
import type { Pages } from '../../../gateway/web/pages';
import { Content } from '../../../serveHttp';

const page = new Content(
  'text/html; charset=utf-8',
  readFileSync(new URL('./guardianship.html', import.meta.url), 'utf8'),
);

/** The first is shown within the client, the second in the phone's browser. */
export const guardianshipPages: Pages = {
  'GET /jiazhang/guardianship.html': () => page,
  'GET /jiazhang/index.html': () => page,
};
