import { afterEach, expect, it, vi } from 'vitest';
import { GameConfig } from './gameConfig';
import { hostOf } from './serviceHost';

vi.mock('#settings', () => ({
  default: {
    operations: 'https://operations',
    services: { activities: ['https://act', 'http://test'], onlineMatch: ['', 'http://test-match'] },
  },
}));

const { value } = GameConfig;
afterEach(() => void (GameConfig.value = value));

it.each([
  [2, ['https://act', 'https://operations', 'https://operations', 'https://operations']],
  [1, ['http://test', 'http://test-match', 'https://operations', 'https://operations']],
  [-1, ['http://test', 'http://test-match', 'https://operations', 'https://operations']],
])('finds the services for server set %i', (set, hosts) => {
  GameConfig.value = set;
  expect([hostOf('activities'), hostOf('onlineMatch'), hostOf('feedback'), hostOf('operations')]).toEqual(
    hosts,
  );
});
