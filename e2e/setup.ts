import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, preview } from 'vite';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  export interface ProvidedContext {
    site: string;
  }
}

/** Builds the client and serves it for all browser tests. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const outDir = mkdtempSync(join(tmpdir(), 'client-'));
  const root = join(import.meta.dirname, '..');
  await build({
    logLevel: 'error',
    resolve: {
      alias: {
        '#settings': join(root, 'e2e/settings.ts'),
        [join(root, 'assets/resources/config/package.json')]: join(root, 'e2e/package.ts'),
      },
    },
    build: {
      outDir,
      emptyOutDir: true,
      rolldownOptions: { input: ['index.html', 'e2e/session.html'].map(page => join(root, page)) },
    },
  });
  const site = await preview({ build: { outDir }, preview: { port: 0, host: '127.0.0.1' } });
  project.provide('site', site.resolvedUrls?.local[0] as string);
  return async () => {
    await site.close();
    rmSync(outDir, { recursive: true });
  };
}
