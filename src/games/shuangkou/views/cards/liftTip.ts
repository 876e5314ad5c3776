import { type Layer, moves, Node, type Puppet, Skeleton, toLocal, toScene } from '#engine';
import { Hall } from '#framework/hall';
import { pfbm } from '#framework/ui/pfbm';
import { cardArt } from './cardArt';

const { wave, sway } = moves;

/** The role that has a tip of her own. */
const WHITE_LADY = 120420;
/** Above the card's corner. */
const WICK = { x: -48, y: 95 };
const VARIANTS = [1, 2, 3, 4, 5];

/** The variants flicker at different speeds, so that a row of them never moves in step. */
function flickering(art: string): Puppet {
  const animations = VARIANTS.map(variant => {
    const every = 400 + 60 * variant;
    const layer: Layer = {
      art: cardArt(art),
      at: [0, 17],
      scale: 0.8,
      pivot: [0, -24],
      move: [wave('scaleY', 0.82, 1.12, every), sway(variant % 2 ? 6 : -6, 2 * every)],
    };
    return [`animation${variant}`, { seconds: every / 500, layers: [layer] }];
  });
  return { animations: Object.fromEntries(animations) };
}

const flame = flickering('tip-flame');
const lotusFire = flickering('tip-lotus');

/** Lights a flame on a card of a raised bomb, if the player has asked for that. It burns in front of the buttons. */
export function addLiftTip(art: Node): Node | undefined {
  const role = Hall.roleData;
  if (!role.isOpenBombUpTip) return undefined;
  const parent = pfbm.instance('effectLayer') ?? art;
  const node = Object.assign(new Node('bombUpTipAni'), toLocal(parent, toScene(art, WICK)));
  parent.addChild(node);
  const tip = node.addComponent(Skeleton, { puppet: role.useId === WHITE_LADY ? lotusFire : flame });
  tip.setAnimation(0, `animation${VARIANTS[Math.floor(Math.random() * VARIANTS.length)]}`, true);
  return node;
}
