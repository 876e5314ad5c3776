import { afterEach, beforeEach } from 'vitest';
import { engineEvents, Label, type Node, PictureLabel } from '#engine';
import { canvas } from '#engine/testing';
import { UserData } from '#session/userData';
import type { MahjongClient } from '../client.fixture';
import { QVLProtocol2 as ML } from '../model/messages/QVLProtocol2';
import { ME } from '../model/script.fixture';
import { useRealViews } from './realViews.fixture';
import { fourPlayers, receive } from './table.fixture';

/** Gives each test a table with its real views, at which the four have sat down. */
export function useSeatedTable(): { client: MahjongClient } {
  const test = useRealViews();
  beforeEach(async () => {
    await test.client.enter(ME);
    receive(...fourPlayers());
    await test.client.pass(100);
    test.client.forget();
  });
  afterEach(() => {
    UserData.isBackground = false;
  });
  return test;
}

export const nodeAt = (...names: string[]): Node => names.reduce((node, name) => node.find(name)!, canvas());

/** The texts that are to be seen in a node. */
export function textsIn(node: Node): string[] {
  const text = (node.getComponent(Label) ?? node.getComponent(PictureLabel))?.text;
  return node.active ? [...(text ? [text] : []), ...node.children.flatMap(textsIn)] : [];
}

export const waitEnds = ({ sent }: MahjongClient): number =>
  sent.filter(message => message instanceof ML.msgEndWait).length;

export const hidePage = (): void => void engineEvents.emit('hide');
