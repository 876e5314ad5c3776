import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

type Settings = Partial<typeof import('../settings/practice.json')>;

/** Without these nobody could log in or buy. Whatever else a file leaves out is a service that its client does without. */
const needed = ({ servers, keys, orders }: Settings) => ({
  'servers.lobby': servers?.lobby?.[0],
  'keys.bootstrap': keys?.bootstrap,
  'keys.iv': keys?.iv,
  'keys.orderSign': keys?.orderSign,
  orders,
});

/** Builds nothing from a settings file that makes no useful client. */
export const checkSettings = (file: string): Plugin => ({
  name: 'check-settings',
  apply: 'build',
  buildStart() {
    const missing = Object.entries(needed(JSON.parse(readFileSync(file, 'utf8')))).filter(
      ([, value]) => !value,
    );
    if (missing.length) this.error(`${file} lacks ${missing.map(([name]) => name).join(', ')}`);
  },
});
