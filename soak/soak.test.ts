import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, onTestFinished } from 'vitest';
import { faultText } from './report';
import { buildSitting, sit } from './sittings';

const order = { seed: 1, taps: 1000 };
/** Nothing waits for real time, so a busy machine makes it slower and changes nothing else. */
const PATIENCE = 300_000;

it('a monkey gets around and breaks nothing, in the same way each time', { timeout: PATIENCE }, async () => {
  const folder = mkdtempSync(join(tmpdir(), 'soak-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  await buildSitting(folder);
  const [report, again] = await Promise.all([sit(folder, order), sit(folder, order)]);

  expect(report.faults.map(fault => faultText(order, fault))).toEqual([]);
  expect(report.reached.length).toBeGreaterThan(20);
  expect(again).toEqual(report);
});
