import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, preview } from 'vite';
import type { TestProject } from 'vitest/node';
import { hostPlugin } from '../practice/hosts/hostPlugin';

declare module 'vitest' {
  export interface ProvidedContext {
    site: string;
  }
}

/** Builds the client as `npm start` does, and serves it for all browser tests. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const outDir = mkdtempSync(join(tmpdir(), 'client-'));
  // Under the test runner's own value this would become a development build.
  const { NODE_ENV } = process.env;
  process.env.NODE_ENV = 'production';
  await build({ logLevel: 'error', build: { outDir, emptyOutDir: true } });
  await addSessionPage(outDir);
  process.env.NODE_ENV = NODE_ENV;

  const site = await preview({ build: { outDir }, preview: { port: 0, host: '127.0.0.1' } });
  project.provide('site', site.resolvedUrls?.local[0] as string);
  return async () => {
    await site.close();
    rmSync(outDir, { recursive: true });
  };
}

/** A build of its own, as a second page would change how the client is cut into chunks. */
const addSessionPage = (outDir: string) =>
  build({
    configFile: false,
    logLevel: 'error',
    plugins: [hostPlugin()],
    build: {
      outDir,
      emptyOutDir: false,
      assetsDir: 'e2e',
      rolldownOptions: { input: join(import.meta.dirname, 'session.html') },
    },
  });
