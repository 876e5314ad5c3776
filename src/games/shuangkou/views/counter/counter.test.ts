import { beforeEach, expect, it } from 'vitest';
import { Button, Label } from '#engine';
import { useCardClient } from '../../client.fixture';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { PACK } from '../../model/rules/cardCode';
import { deal, ME, play, seating } from '../../script.fixture';
import { isShown, nodeAt, textAt } from '../scene/onScreen.fixture';
import playerLayer from '../seats/PlayerLayerScreen';
import { cardsNamed } from '../table.fixture';
import { COUNTED_FACES, recordLine } from './RememberLayer';
import specfLayer from './SpecfLayerScreen';

const test = useCardClient({ playerLayer, specfLayer });

beforeEach(async () => {
  await test.client.enter(ME);
  await test.client.receive(...seating());
});

const textsIn = (name: string) =>
  nodeAt(name)
    .getComponentsInChildren(Label)
    .filter(label => label.isValid)
    .map(({ text }) => text);

function press(caption: string): void {
  const label = nodeAt('specfLayer')
    .getComponentsInChildren(Label)
    .find(({ text, isValid }) => isValid && text === caption);
  label?.node.parent?.getComponent(Button)?.click();
}

async function offer(ucCard: number[]): Promise<void> {
  await test.client.receive(new GL.msgSendAllCard({ ucCard, ucCardCount: ucCard.length }));
  await test.client.pass(100);
}

it('counts what is neither played nor held, once the server has switched the counter on', async () => {
  await test.client.receive(...deal(cardsNamed('s3 h3 jb')), play(1, cardsNamed('sA hA d3')));
  expect(isShown('rememberLayer')).toBe(false);
  await test.client.receive(new GL.msgEnableRememberCard({ bEnable: true }));
  await test.client.pass(1100);
  expect(COUNTED_FACES.map((_, column) => textAt(`txtNum_${column}`)).join('')).toBe('128688888888885');
});

it.each([
  [['s5 h5', '', 'sK hK cK'], 'KKK  55   '],
  [['', ''], ' '],
])('writes the plays %j as "%s"', (plays, line) => {
  expect(recordLine(plays.map(cardsNamed))).toBe(line);
});

it('offers a card until its last copy is picked, and sends the picks in their order', async () => {
  await offer(cardsNamed('h5 s3 js h5 d2'));
  press('黑3');
  press('红5');
  expect(textsIn('cardLayer')).toEqual(['小王', '方2', '红5']);
  press('红5');
  expect([textsIn('cardLayer'), textsIn('selectLayer')]).toEqual([
    ['小王', '方2'],
    ['红5', '红5', '黑3'],
  ]);
  press('确认');
  await test.client.pass(0);
  expect(test.client.sentOf(GL.msgWaitSelectCard)).toMatchObject([{ ucCard: cardsNamed('s3 h5 h5') }]);
  expect(isShown('specfLayer')).toBe(false);
});

it('takes a hand of picks at most, and forgets them when it is closed', async () => {
  await offer([...PACK]);
  for (const name of textsIn('cardLayer')) press(name);
  expect(textsIn('selectLayer')).toHaveLength(27);
  press('关闭');
  await offer([...PACK]);
  expect([textsIn('selectLayer'), test.client.sentOf(GL.msgWaitSelectCard)]).toEqual([[], []]);
});
