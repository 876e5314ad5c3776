import { afterEach, beforeEach, vi } from 'vitest';
import { Button, engineEvents } from '#engine';
import { isSeen, nodeAt, textsIn } from '#games/common/onScreen.fixture';
import { UserData } from '#session/userData';
import { ME } from '../model/script.fixture';
import { useRealViews } from './realViews.fixture';
import { fourPlayers, receive } from './table.fixture';

export { isSeen, nodeAt, textsIn };

export const hidePage = (): void => void engineEvents.emit('hide');

/** Seats four players at a table with all its views before each test. */
export function useSeatedTable() {
  const test = useRealViews();
  beforeEach(async () => {
    await test.client.enter(ME);
    receive(...fourPlayers());
  });
  afterEach(() => {
    vi.restoreAllMocks();
    UserData.isBackground = false;
  });
  return {
    pass: (ms: number) => test.client.pass(ms),
    sent: <T>(type: new () => T) => test.client.sent.filter(message => message instanceof type) as T[],
    async press(...path: string[]): Promise<void> {
      if (!isSeen(...path)) throw new Error(`${path.join('/')} is not to be seen`);
      nodeAt(...path)
        .getComponent(Button)!
        .click();
      await test.client.pass(50);
    },
  };
}
