/*
 * Builds a demo scene with one skeleton for each look and one star for each ready clip, every one
 * with its name written below it. The component on the root node drives the skeletons: it starts
 * them and picks the next animation whenever one completes. The stars need no such help, as their
 * clips start through playOnLoad.
 */
import { Component, component, Label, part, Sprite } from '#engine';
import { ClipPlayer } from '#engine/animation/clips';
import type { LookName } from '#engine/animation/puppets';
import { readyClips } from '#engine/animation/readyClips';
import { Skeleton } from '#engine/animation/skeleton';

const K = 'resources:res/texture/kit/';

/** Plays every look in turn: once, and then over and over. */
@component('MotionDemo')
class MotionDemo extends Component {
  start() {
    for (const skeleton of this.node.getComponentsInChildren(Skeleton)) {
      // The next animation depends on the entry that has just completed: 'once' hands over to 'on'
      // with 4 as its loop argument, and any other entry leads back to 'once' only if it reports
      // that it is over.
      skeleton.setCompleteListener(entry => {
        if (entry.name === 'once') skeleton.setAnimation(0, 'on', 4);
        else if (entry.over) skeleton.setAnimation(0, 'once');
      });
      // The listener reacts only to a completed animation, so this first one has to be set here to
      // get the cycle going.
      skeleton.setAnimation(0, 'once');
    }
  }
}

/**
 * The order here is the order on the screen, five to a row. 'curtain' has index 7, so it stands at
 * x = -520 + 2 * 260 = 0 in the lower row, at y = -20.
 */
const looks: [look: LookName, art?: string, text?: string][] = [
  ['burst', undefined, '炸弹'],
  ['badge', 'icon-trophy'],
  ['glow', 'icon-gift'],
  ['ring', 'head-3'],
  ['figure', 'head-1'],
  ['flyer'],
  ['sweep', 'btn-gold'],
  ['curtain', undefined, '今日特惠'],
  ['flip'],
  ['banner', undefined, '恭喜发财'],
];

/**
 * Every look gets these two, and their names have to stay the ones that the listener in MotionDemo
 * plays.
 */
const animations = { once: { seconds: 1.5 }, on: { seconds: 1 } };

export default (
  <node name="Canvas" component={MotionDemo}>
    <Sprite src={`${K}bg-table`} />
    {looks.map(([look, art, text], i) => (
      <node at={[-520 + (i % 5) * 260, i < 5 ? 230 : -20]}>
        <Skeleton puppet={{ look, art, text, animations }} size={[210, 190]} />
        <Label text={look} at={[0, -116]} fontSize={20} color="#FFFBF0" />
      </node>
    ))}
    {Object.keys(readyClips).map((clip, i) => (
      <node at={[-585 + i * 130, -250]}>
        <Sprite
          src={`${K}icon-star`}
          size={[72, 72]}
          with={[part(ClipPlayer, { defaultClip: clip, playOnLoad: true })]}
        />
        <Label text={clip} at={[0, -66]} fontSize={20} color="#FFFBF0" />
      </node>
    ))}
  </node>
);
