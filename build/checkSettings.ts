import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import packaged from '../assets/resources/config/package.json' with { type: 'json' };

type Settings = Partial<typeof import('../settings/practice.json')>;

/** The server set of the packaged client. */
const { mode: set } = packaged;

/**
 * Without these nobody could log in, or buy and be told what has come. Whatever else a file leaves out is a service that
 * its client does without.
 */
const needed = ({ servers, keys, orders, operations }: Settings) => ({
  [`servers.lobby[${set}]`]: servers?.lobby?.[set],
  [`servers.im[${set}]`]: servers?.im?.[set],
  'keys.bootstrap': keys?.bootstrap,
  'keys.iv': keys?.iv,
  'keys.orderSign': keys?.orderSign,
  'keys.urlSign': keys?.urlSign,
  orders,
  operations,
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
