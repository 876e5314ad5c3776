import { expect, it } from 'vitest';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { BundleConfig } from './bundleConfig';

it.each([
  ['DVSK', Platform.WEB, 3, 11],
  ['DVSK', Platform.WEB_WV, 8, 30],
  ['TROV', Platform.WEB, 1, 11],
  ['TROV', Platform.WEB_WV, 8, 32],
] as const)('%s loads on platform %i: %i bundles, %i folders', (edition, platform, bundles, folders) => {
  pcFrame.PLATFORM = platform;
  const { bundleNames, dirNames } = BundleConfig[edition];
  expect([bundleNames.length, dirNames.length]).toEqual([bundles, folders]);
  expect(dirNames.filter(({ bundleName }) => !bundleNames.includes(bundleName))).toEqual([]);
});
