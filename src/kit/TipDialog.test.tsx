/*
 * Builds a tip dialog, lengthens its words and compares world boxes before and after the panel has
 * grown.
 */
import { expect, it } from 'vitest';
import { Label, type Node, worldBox } from '#engine';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { Button, Text, TipDialog, tipButton, tipWords } from '#kit';

useHeadlessEngine();

const top = (node: Node) => worldBox(node).y + worldBox(node).height;

it('gives a long tip a higher panel, with title and buttons still at its edges', async () => {
  const dialog = (
    <TipDialog words={<Text name="words" {...tipWords} />} buttons={<Button name="ok" {...tipButton} />} />
  ).build();
  canvas().addChild(dialog);
  await pass(500);
  const [panel, title, ok, words] = ['bg', 'titleBg', 'ok', 'words'].map(name => dialog.find(name)!);
  // Distances of the title and the button from the panel's edges, rounded so that fractions don't
  // count.
  const gaps = () => [top(title) - top(panel), worldBox(ok).y - worldBox(panel).y].map(Math.round);
  const usual = gaps();
  expect(panel.height).toBe(300);
  // Words higher than 120 push the panel past its least height, as 180 + 120 = 300.
  words.getComponent(Label)!.text = '您的钻石不足，请先充值。'.repeat(8);
  await pass(20);
  expect(panel.height).toBeGreaterThan(300);
  expect(top(words)).toBeLessThan(worldBox(title).y);
  expect(worldBox(words).y).toBeGreaterThan(top(ok));
  expect(gaps()).toEqual(usual);
});
