/*
 * Checks where the letters land, which strip they come from and how the node is sized, with "1"
 * advancing 10 and the other characters 30.
 */
import { expect, it } from 'vitest';
import { PictureFont, PictureLabel } from './pictureLabel';
import { Sprite } from './sprite';

const font = (art: string) => new PictureFont([40, 60], { [art]: '01-' }, c => (c === '1' ? 10 : 30));

it('sets a line from its anchor on, in the font of its sign, and smaller when it is too long', () => {
  const node = (
    <PictureLabel
      text="10?"
      font={font('gain')}
      fontForMinus={font('loss')}
      maxWidth={50}
      anchor={[1, 0.5]}
    />
  ).build();
  const label = node.getComponent(PictureLabel) as PictureLabel;
  const letters = () =>
    node.children.filter(c => c.active).map(c => `${c.getComponent(Sprite)?.frame?.picture.id} ${c.x}`);
  expect(letters()).toEqual(['gain 1 -35', 'gain 0 -15']);
  // The advances add up to 100, so a limit of 50 halves everything: the minus spans -50 to -35 and
  // is centred at -42.5.
  label.text = -100;
  expect(letters()).toEqual(['loss - -42.5', 'loss 1 -32.5', 'loss 0 -22.5', 'loss 0 -7.5']);
  expect([node.width, node.height]).toEqual([50, 30]);
  label.text = 0;
  expect(letters()).toEqual(['gain 0 -15']);
});
