/*
 * Puts up each sample in a headless engine, at every window shape, and gathers the faults in
 * layout, wiring and pictures together with errors thrown by views. The screens and sample files
 * are loaded before the tests are declared, because describe.each needs the finished list. While a
 * test runs, time has to be moved by hand, so anything that loads or waits goes through withClock
 * or pass. The last tests compare the release list and the samples with the screens and pictures
 * in the bundles.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { getBundle, missingPictures, resizeWindow } from '#engine';
import { pass, useHeadlessEngine } from '#engine/testing';
import { type ReleaseEntry, ResourcesConfig } from '#framework/config/resourcesConfig';
import { type Exhibit, exhibitsIn, openScreens, sampleFiles } from '#gallery/catalogue';
import { layoutFaults } from '#gallery/layoutFaults';
import { shapes } from '#gallery/shapes';
import { load, putUp, USUAL_WAIT } from '#gallery/stage';
import { wiringFaults } from '#gallery/wiringFaults';
import { ScreenUtil } from '#startup/first/screenUtil';

// The tests are named after the samples' files, so `-t features/shop` runs those of one folder.

const brokenBundles: string[] = [];
/**
 * Reasons for failure are only collected here; the test 'opens every bundle' reports them.
 */
const screens = await openScreens(reason => brokenBundles.push(reason));
/**
 * A file that fails to load becomes an entry with its error. Otherwise one rejection would reject
 * the whole Promise.all, and no test would be declared.
 */
const files = await Promise.all(
  sampleFiles.map(file =>
    exhibitsIn(file, screens).then(
      exhibits => ({ file, exhibits, error: null }),
      (error: unknown) => ({ file, exhibits: [], error }),
    ),
  ),
);

/** What views have thrown in their frames. */
let thrown: string[];

useHeadlessEngine();
beforeEach(async () => {
  thrown = [];
  vi.stubGlobal('reportError', (error: Error) => thrown.push(`thrown: ${error.stack}`));
  // This promise never settles, so a view that asks the network gets neither an answer nor an
  // error.
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  await openScreens(() => {});
});
afterEach(() => vi.unstubAllGlobals());

/** Loading takes turns of the clock, which only moves when it is told to. */
async function withClock<T>(work: Promise<T>): Promise<T> {
  let isDone = false;
  const done = () => (isDone = true);
  // A rejection ends the loop too; returning the work then passes the error on to the caller.
  work.then(done, done);
  while (!isDone) await pass(16);
  return work;
}

async function faultsAt([width, height]: readonly [number, number], exhibit: Exhibit): Promise<string[]> {
  resizeWindow(width, height);
  ScreenUtil.initScreenSizePad();
  // This timer fires only while the clock is moved, so putUp has to run inside withClock.
  const wait = (ms: number) => new Promise<void>(done => setTimeout(done, ms));
  const takeDown = await withClock(putUp(exhibit, wait));
  await pass(exhibit.sample.wait ?? USUAL_WAIT);
  const faults = layoutFaults(exhibit.sample.intended);
  // The sample comes down only after its faults are read, and before the next shape is put up.
  takeDown();
  return faults;
}

describe.each(files.map(one => [one.file, one] as const))('%s', (_, { exhibits, error }) => {
  // it.each declares nothing for an empty list, so without this test a broken or empty sample file
  // would go unnoticed.
  if (!exhibits.length) it('holds samples', () => Promise.reject(error ?? new Error('it exports none')));

  it.each(exhibits.map(one => [one.title, one] as const))(
    '%s is whole and fits',
    async (_, exhibit) => {
      // The set is shared by all exhibits, so what an earlier one missed must not count here.
      missingPictures.clear();
      const { prefab } = await withClock(load(exhibit.screen));
      const faults = [...wiringFaults(prefab.build()), ...[...missingPictures].map(at => `no picture ${at}`)];
      for (const [name, shape] of Object.entries(shapes))
        faults.push(...(await faultsAt(shape, exhibit)).map(fault => `${name}: ${fault}`));
      // Folds repeats, since a view that fails in its frames can throw the same error many times.
      expect([...faults, ...new Set(thrown)]).toEqual([]);
    },
    30_000,
  );
});

it('opens every bundle', () => expect(brokenBundles).toEqual([]));

it("finds screens for every entry of the lobby's release list", () => {
  // A bundle that isn't open counts as empty too, because the optional chain gives undefined.
  const isEmpty = ({ path }: ReleaseEntry) => !getBundle('hall')?.list(`res/ui/${path}`, 'prefab').length;
  expect(ResourcesConfig.sceneReleaseUI.hall.filter(isEmpty)).toEqual([]);
});

it("finds pictures in every texture folder of the lobby's release list", () => {
  const folders = ResourcesConfig.sceneReleaseUI.hall.flatMap(entry => entry.unusedTex ?? []);
  const isEmpty = (folder: string) => !getBundle('hall')?.list(`res/texture/${folder}`, 'picture').length;
  expect(folders.filter(isEmpty)).toEqual([]);
});

it('has a sample for every screen', () => {
  const shown = files.flatMap(({ exhibits }) => exhibits.map(({ screen }) => screen));
  // The comparison is by identity, so exhibits have to carry the very objects from the screens
  // array.
  expect(screens.filter(screen => !shown.includes(screen)).map(({ address }) => address)).toEqual([]);
});
