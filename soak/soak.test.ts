import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { faultText } from './report';
import { buildSitting, sit } from './sittings';

/** Nothing waits for real time, so a busy machine makes it slower and changes nothing else. */
const PATIENCE = 300_000;

const folder = mkdtempSync(join(tmpdir(), 'soak-'));
beforeAll(() => buildSitting(folder), PATIENCE);
afterAll(() => rmSync(folder, { recursive: true }));

it('a monkey gets around and breaks nothing, in the same way each time', { timeout: PATIENCE }, async () => {
  const order = { seed: 1, taps: 1000 };
  const [report, again] = await Promise.all([sit(folder, order), sit(folder, order)]);

  expect(report.faults.map(fault => faultText(order, fault))).toEqual([]);
  expect(report.reached.length).toBeGreaterThan(20);
  expect(again).toEqual(report);
});

it('a traveller gets to a table and back, whenever the line fails him', { timeout: PATIENCE }, async () => {
  const order = { seed: 1, taps: 8, onTrips: true };
  const { faults } = await sit(folder, order);
  expect(faults.map(fault => faultText(order, fault))).toEqual([]);
});

it('a shopper pays once and is told once, whatever happens', { timeout: PATIENCE }, async () => {
  const order = { seed: 1, taps: 12, onPurchases: true };
  const { faults, counts } = await sit(folder, order);
  expect(faults.map(fault => faultText(order, fault))).toEqual([]);
  expect(counts.wishes).toBeGreaterThan(order.taps);
});
