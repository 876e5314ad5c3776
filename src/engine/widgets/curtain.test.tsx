/*
 * Builds a page with a curtain between two siblings, itself between a lobby and a dialog, and
 * checks which nodes are reported as hidden. The page's properties are varied to show that a
 * single flaw in it is enough to keep everything drawn.
 */
import { expect, it } from 'vitest';
import { type NodeProps, part } from '#engine';
import { canvas, useHeadlessEngine } from '../testing';
import { behindCurtains, Curtain } from './curtain';
import { Mask } from './mask';

useHeadlessEngine();

function behind(page: NodeProps, hasCome = true): string[] {
  const screen = (
    <node>
      <node name="lobby" />
      <node size={[1334, 750]} {...page}>
        <node name="dim" />
        <node size={[1500, 750]} with={[part(Curtain)]} />
        <node name="content" />
      </node>
      <node name="dialog" />
    </node>
  );
  canvas().addChild(screen.build());
  return behindCurtains(() => hasCome).map(node => node.name);
}

// The search climbs from the curtain, so dim, its own sibling, comes before lobby, the page's
// sibling.
it('hides what is drawn before it, and nothing after it', () => expect(behind({})).toEqual(['dim', 'lobby']));

it('hides nothing while its picture loads', () => expect(behind({}, false)).toEqual([]));

// Small changes must count: 254 is one step below full opacity, and a scale of 0.98 leaves the
// curtain 1470 wide but only 735 high.
it.each<[string, NodeProps]>([
  ['is hidden', { active: false }],
  ['fades', { opacity: 254 }],
  ['grows', { scale: 0.98 }],
  ['slides', { at: [100, 0] }],
  ['is turned', { angle: 10 }],
  ['is cut', { with: [part(Mask)] }],
])('hides nothing while its page %s', (_, page) => expect(behind(page)).toEqual([]));
