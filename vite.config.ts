import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';
import { bundlePlugin } from './build/bundlePlugin.ts';
import { checkSettings } from './build/checkSettings.ts';
import { chunkPlan } from './build/chunks.ts';
import { fetchAhead } from './build/fetchAhead.ts';
import { oldestEngines } from './build/oldestEngines.ts';
import { retryImports } from './build/retryImports.ts';
import { isPractice, settingsName } from './build/settingsName.ts';
import { LONGEST_WAIT, PATIENCE } from './e2e/patience.ts';
import { hostPlugin } from './practice/hosts/hostPlugin.ts';

/** Stands for parts of libraries that the client never calls. */
const nothing = resolve(import.meta.dirname, 'build/nothing.ts');

const ADDRESS_FORM = /china-area-data|base[\\/]address[\\/](?!address\.ts)/;

const settings = resolve(import.meta.dirname, 'settings', `${settingsName}.json`);

const chunks = chunkPlan();

export default defineConfig({
  plugins: [
    checkSettings(settings),
    bundlePlugin(),
    chunks.plugin,
    fetchAhead(),
    retryImports(),
    isPractice && hostPlugin(),
  ],
  base: './',
  // What asks for these falls out of any other build.
  define: {
    'import.meta.env.PRACTICE': isPractice,
    ...(!isPractice && { 'globalThis.practiceStore': 'undefined' }),
  },
  resolve: {
    alias: {
      '#settings': settings,
      // Our messages carry 64-bit numbers as plain ones, so the library's class for them can stay out.
      long: nothing,
      // What the renderer would add for pages that take their input and their texts from it.
      './browserAll.mjs': nothing,
      './webworkerAll.mjs': nothing,
    },
  },
  // `npm run dev` hands out these and what they import, and never the players in `.practice/`.
  server: {
    fs: { allow: ['assets', 'gallery', 'index.html', 'node_modules', 'practice/hosts', 'src'] },
  },
  build: {
    target: oldestEngines,
    assetsDir: 'code',
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      // For the oldest engines, fields of classes are assigned. To define each would double the time to build a screen.
      transform: { assumptions: { setPublicClassFields: true } },
      output: {
        // Native listeners are known by the names of their functions.
        keepNames: true,
        codeSplitting: {
          groups: [
            // The browser reads it side by side with our code, and keeps it when only that has changed.
            { name: 'renderer', test: /node_modules[\\/]pixi\.js/, priority: 1 },
            // The table of divisions is large, and would else lie in the chunk that all features share.
            { name: 'address-form', test: ADDRESS_FORM, priority: 1, includeDependenciesRecursively: false },
            { name: chunks.nameOf, debugName: 'chunk-plan', includeDependenciesRecursively: false },
          ],
        },
      },
    },
  },
  // The worker that serves finished updates must keep its address.
  worker: { rolldownOptions: { output: { entryFileNames: 'updates.js' } } },
  test: {
    // The client talks a lot; only failed tests show what it said.
    silent: 'passed-only',
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['{src,build,practice,assets,gallery,soak}/**/*.test.{ts,tsx}'],
          // A busy or small machine takes ten times as long as a quiet one.
          testTimeout: 120_000,
          hookTimeout: 120_000,
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['e2e/**/*.test.ts'],
          globalSetup: 'e2e/setup.ts',
          // A browser that draws in software takes two cores, and the tables' clocks don't wait for a starved one.
          maxWorkers: '50%',
          sequence: { groupOrder: 1 },
          testTimeout: PATIENCE,
          hookTimeout: PATIENCE,
          expect: { poll: { timeout: LONGEST_WAIT } },
          retry: Number(process.env.BROWSER_RETRIES ?? 0),
        },
      },
    ],
  },
});
