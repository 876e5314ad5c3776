/*
 * Scrolls a list to three offsets and reads the opacity of its first four rows.
 */
import { expect, it } from 'vitest';
import { List } from '#engine';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { fading, ScrollList } from '#kit';

useHeadlessEngine();

it('lets rows fade as they leave a list', async () => {
  const list = (
    <ScrollList size={[100, 250]} with={[fading]}>
      <node size={[100, 100]} />
    </ScrollList>
  ).build();
  canvas().addChild(list);
  const rows = list.getComponent(List)!;
  rows.numItems = 5;
  const opacities = async (offset: number) => {
    rows.scrollToOffset({ y: offset });
    await pass(50);
    return [0, 1, 2, 3].map(i => Math.round(rows.getItemByListId(i)?.opacity ?? 0));
  };
  // Half of the third row is in view: 255 * (0.5 - 0.3) / 0.7 = 73.
  expect(await opacities(0)).toEqual([255, 255, 73, 0]);
  expect(await opacities(50)).toEqual([73, 255, 255, 0]);
  // Shares of 0.2 and 0.3 both give 0.
  expect(await opacities(80)).toEqual([0, 255, 255, 0]);
});
