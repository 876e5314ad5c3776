import { Component, component, type Node } from '#engine';
import { ClipPlayer } from '#engine/animation/clips';

/** The node of a screen whose clips open and close it. */
const ANI_NODE = 'AniNode';

/** Plays a clip of a node, and calls back at its end: at once when the node plays none. */
export function playClip(node: Node | null, clip?: string | null, finished?: () => void): void {
  const player = node?.getComponent(ClipPlayer);
  if (!player) {
    finished?.();
    return;
  }
  if (finished) player.once('finished', () => finished());
  player.play(clip ?? undefined);
}

export const aniNodeOf = (ui: Node): Node | null => ui.getChildByName(ANI_NODE);

@component('HideWatch')
class HideWatch extends Component {
  hidden?: () => void;

  override onDisable(): void {
    this.hidden?.();
  }
}

/** Ends with the clip, or before that when the UI is hidden or destroyed: the clips of hidden nodes stand still. */
export function playOut(ui: Node, clip: string): Promise<void> {
  return new Promise(done => {
    const node = aniNodeOf(ui);
    if (!node?.activeInHierarchy) return done();
    node.addComponent(HideWatch).hidden = done;
    playClip(node, clip, done);
  });
}
