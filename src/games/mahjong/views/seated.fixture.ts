import { afterEach, beforeEach, vi } from 'vitest';
import { Button, engineEvents, Label, type Node, PictureLabel } from '#engine';
import { canvas } from '#engine/testing';
import { UserData } from '#session/userData';
import { ME } from '../model/script.fixture';
import { useRealViews } from './realViews.fixture';
import { fourPlayers, receive } from './table.fixture';

/** A node of the scene, by the names on the way to it. */
export const nodeAt = (...path: string[]): Node => path.reduce((node, name) => node.find(name)!, canvas());

export const isSeen = (...path: string[]): boolean => !!nodeAt(...path)?.activeInHierarchy;

export function textsIn(...path: string[]): string[] {
  const texts: string[] = [];
  nodeAt(...path).walk(node => {
    const text = (node.getComponent(Label) ?? node.getComponent(PictureLabel))?.text;
    if (text && node.activeInHierarchy) texts.push(text);
  });
  return texts;
}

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
