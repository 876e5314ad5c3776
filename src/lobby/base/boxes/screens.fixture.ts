import { Label, type Node, pointer, worldBox } from '#engine';
import { enterScene, pass, screenFiles, testBundle } from '#engine/testing';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import forbidLayer from '../../../startup/layers/ForbidLayerScreen';
import waitingLayer from '../../../startup/layers/WaitingLayerScreen';
import messageBox1 from './MessageBox1Screen';
import messageBox2 from './MessageBox2Screen';
import messageSimpleBox from './MessageSimpleBoxScreen';

/** Enters a lobby that has these screens, beside the boxes that open everywhere. */
export function openLobby(screens: Record<string, unknown> = {}): void {
  enterScene('hall');
  const all = { messageBox1, messageBox2, messageSimpleBox, forbidLayer, waitingLayer, ...screens };
  testBundle('hall', screenFiles(all));
  pfbm.findPrefabName();
}

export const ui = (name: string): Node => pfbm.pfbMap.get(name) as Node;

/** The text of a box or layer that is open; nothing when it is not. */
export const textIn = (name: string, label = 'content'): string | undefined =>
  pfbm.isShow(outsideName(name)) ? ui(name).find(label)?.getComponent(Label)?.text : undefined;

export async function tap(node: Node): Promise<void> {
  const { x, y, width, height } = worldBox(node);
  pointer('start', 1, x + width / 2, y + height / 2);
  pointer('end', 1, x + width / 2, y + height / 2);
  await pass(50);
}
