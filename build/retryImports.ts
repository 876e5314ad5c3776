import { resolve } from 'node:path';
import type { Plugin } from 'vite';

/** The module through which a build runs every `import()`, together with the files that it needs. */
const HELPER = '\0vite/preload-helper.js';

const OURS = resolve(import.meta.dirname, '../src/engine/assets/importChunk.ts');

/** The second name serves an `import()` that is followed by `then`. */
const CODE = `import { importChunk } from ${JSON.stringify(OURS)};
export const __vitePreload = importChunk;
export const __vitePreloadThunk = (...load) => importChunk(...load).then(next => next?.());`;

/** Puts `importChunk` in the place of the bundler's own helper, after which a failed import can't be tried again. */
export const retryImports = (): Plugin => ({
  name: 'retry-imports',
  enforce: 'pre',
  load: id => (id === HELPER ? CODE : null),
  // With it, answers vary by their origin, and the import would not find what the fetch has put into the cache.
  config: () => ({ preview: { cors: false } }),
  configurePreviewServer({ middlewares }) {
    // The name of a file of code changes with its content, so the import that follows a fetch need not ask again.
    middlewares.use('/code/', (_, response, next) => {
      response.setHeader('cache-control', 'max-age=31536000, immutable');
      next();
    });
  },
});
