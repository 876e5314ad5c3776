/*
 * Runs the unit project, adds the browser one if there is a Chromium, and turns the results into
 * an exit code.
 */
import { installMissing } from './install.mjs';

installMissing();
/**
 * A static import would be resolved before installMissing has run.
 */
const { startVitest } = await import('vitest/node');
const { findChromium } = await import('./chromium.mjs');

const projects = ['unit'];
if (findChromium()) projects.push('browser');
else console.log('No Chromium on this machine: the browser tests are left out.');

const vitest = await startVitest('test', process.argv.slice(2), {
  run: true,
  watch: false,
  project: projects,
});
const tests = vitest.state.getTestModules().flatMap(m => [...m.children.allTests()]);
const count = state => tests.filter(t => t.result().state === state).length;
/**
 * A module that breaks while loading has no failed test to count, so its own errors count as one
 * failure.
 */
const failed =
  count('failed') +
  vitest.state.getTestModules().filter(m => m.state() === 'failed' && m.errors().length).length;
await vitest.close();
console.log(`${count('passed')} passed, ${failed} failed`);
// An exit code that is already set and not zero wins over the count.
process.exit(process.exitCode || (failed ? 1 : 0));
