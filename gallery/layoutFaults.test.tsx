/*
 * Builds small screens in a headless engine and checks which fault layoutFaults finds in each. A
 * row holds a title, the screen and a pattern for its one fault, or null where nothing may be
 * reported. Many null rows guard against false alarms, such as a text above a veil or a button
 * that a mask cuts off.
 */
import { beforeEach, expect, it } from 'vitest';
import { Mask, missingPictures, type Prefab, part, RichText, Sprite } from '#engine';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { Button, Layer, Piece, Text } from '#kit';
import { openBuiltBundles } from '../src/builtBundles';
import { layoutFaults } from './layoutFaults';

useHeadlessEngine();
beforeEach(async () => {
  await openBuiltBundles();
  // layoutFaults reports every address in this set, so one left over from an earlier case would
  // count as a fault of the next.
  missingPictures.clear();
});

/**
 * Eight letters of 20 make a line about 160 wide. Centred on a plate of 100, it stands out by (160
 * - 100) / 2 = 30 on either side.
 */
const long = <Text text="一二三四五六七八" fontSize={20} />;

it.each<[string, Prefab | Prefab[], RegExp | null]>([
  [
    'a text wider than its plate',
    <Piece art="badge" size={[100, 40]} children={long} />,
    /leaves the plate .* by 30/,
  ],
  [
    'a text wider than the plate beside it',
    [<Piece art="badge" size={[100, 40]} />, long],
    /leaves the plate/,
  ],
  [
    'a text that grows out of its panel',
    <Piece art="panel" size={[200, 100]}>
      <Text text={'字'.repeat(60)} overflow="wrap" size={[160, 0]} />
    </Piece>,
    /leaves the plate/,
  ],
  [
    'a caption that shrinks into its button',
    <Button text="一二三四五六七八九十" size={[160, 60]} />,
    /letters of 12/,
  ],
  ['two texts in one place', [long, <Text text="九" at={[70, 10]} />], /"九" overlaps .*"一二/],
  ['two lines close to each other', [long, <Text text="九" fontSize={20} at={[0, 22]} />], null],
  ['a text above a veil', [long, <Layer dim={0.7} children={long} />], null],
  ['a button beyond the edge', <Button name="ok" at={[600, 0]} />, /button .*ok leaves the screen by 68/],
  [
    'a button that is scrolled away',
    <node size={[400, 400]} with={[part(Mask)]} children={<Button at={[0, -900]} />} />,
    null,
  ],
  ['a placeholder', <Sprite src="resources:res/nothing" />, /no picture resources:res\/nothing/],
  ['letters of 19', <Text text="小" fontSize={19} />, /"小" has letters of 19/],
  [
    'letters in something smaller',
    <node scale={0.5} children={<Text text="一二三四" fontSize={38} />} />,
    /letters of 19/,
  ],
  ['a small line below a large one', <RichText text="大<br/><size=18>小</size>" />, /letters of 18/],
  ['letters of a drawing', <Text ornament text="V1" fontSize={10} />, null],
  ['a missing number', <Text text={`${Number(undefined)}万`} />, /"NaN万" is nonsense/],
  ['a size that is no number', <Piece art="panel" size={[Number.NaN, 60]} />, /no place or size/],
  ['a missing field', <Text text={`房间${undefined}`} />, /nonsense/],
  ['a record as a text', <Text text={`${{}}`} />, /nonsense/],
  ['hidden nonsense', <Text text="NaN" active={false} />, null],
])('judges %s', async (_, screen, fault) => {
  canvas().addChild((<Layer>{screen}</Layer>).build());
  await pass(50);
  // The whole list is compared, so a second fault fails a case just as a missing one does.
  expect(layoutFaults()).toEqual(fault ? [expect.stringMatching(fault)] : []);
});
