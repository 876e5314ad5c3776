import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Button, pointer } from '#engine';
import { canvas } from '#engine/testing';
import type { TableClient } from '#games/common/tableClient.fixture';
import { protocolManager } from '#net/messages/ProtocolManager';
import { tell, ui } from '../../model/bus';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { ME, meld, OWN, play, take } from '../../model/script.fixture';
import { ENUM_ACTION_POWER } from '../../model/tiles/Constants';
import { ENUM_CMF } from '../../model/tiles/MahComb';
import { ENUM_MS_VALUE } from '../../model/tiles/tiles';
import { tile, tiles } from '../../model/tiles/tiles.fixture';
import { useRealViews } from '../realViews.fixture';
import { isSeen, textsIn } from '../seated.fixture';
import { fourPlayers, receive, resumedHand, seatAt, tileMessages } from '../table.fixture';
import { DEALT, MID_HAND } from '../tableStories.fixture';
import { LAYOUT } from '../tiles/layout';
import { ownTiles, tapOwnTile, tilesIn } from './taps.fixture';

const {
  POWER_ID_CANCEL: PASS,
  POWER_ID_PLAY: PLAY,
  POWER_ID_CHOW: CHOW,
  POWER_ID_PUNG: PUNG,
  POWER_ID_HU: WIN,
  POWER_ID_CKONG: KONG,
} = ENUM_ACTION_POWER;

const test = useRealViews();
let client: TableClient;

beforeEach(async () => {
  ({ client } = test);
  await client.enter(ME);
  receive(...fourPlayers());
});

const power = (nPower: number) => new ML.msgPower({ nSeat: OWN, nPower });
const leftDiscards = (text: string) => [take(seatAt(3), ENUM_MS_VALUE.MV_BACK), play(seatAt(3), tile(text))];

const hand = () => ownTiles(canvas()).map(({ look }) => look.tile);
const raised = () =>
  ownTiles(canvas()).flatMap(({ node, look }) => (node.y > LAYOUT.ownHand.y ? look.tile : []));
const seals = () =>
  canvas()
    .find('actSelfNode')!
    .children.flatMap(({ active, name }) => (active ? name : []));
const press = (name: string) => canvas().find(name)!.getComponent(Button)!.click();
const sent = <T>(type: new () => T) => client.sent.filter(message => message instanceof type) as T[];
const discardsSent = () => sent(ML.msgPlay).map(({ nMah }) => nMah);

async function hold(text: string): Promise<void> {
  const [own, ...others] = MID_HAND.seats;
  receive(...resumedHand({ ...MID_HAND, seats: [{ ...own, hand: text, melds: [] }, ...others] }));
  await client.pass(50);
}

async function tap(text: string, times = 1, copy = 0): Promise<void> {
  for (let i = 0; i < times; i++) {
    tapOwnTile(canvas(), tile(text), copy);
    await client.pass(150);
  }
}

describe('discarding', () => {
  it('sends one discard however often the tile is tapped, and another after a refusal', async () => {
    await hold('123m 55p 1z 5z 9s');
    await tap('1z', 4);
    expect([discardsSent(), raised()]).toEqual([tiles('1z'), tiles('1z')]);
    receive(power(PLAY));
    await tap('5z', 2);
    expect(discardsSent()).toEqual(tiles('1z 5z'));
  });

  it('takes a finger that bounces for one tap', async () => {
    await hold('123m 55p 1z 5z 9s');
    for (let touch = 0; touch < 3; touch++) {
      tapOwnTile(canvas(), tile('1z'));
      await client.pass(20);
    }
    await client.pass(150);
    expect([discardsSent(), raised()]).toEqual([[], tiles('1z')]);
  });

  it('lets the very copy go that was tapped, and sorts the drawn tile in', async () => {
    await hold('123m 555p 5z 9m');
    const [first, second, third] = ownTiles(canvas()).slice(3);
    await tap('5p', 2);
    receive(play(OWN, tile('5p')));
    await client.pass(400);
    expect(hand()).toEqual(tiles('1239m 55p 5z'));
    expect([first, second, third].map(({ isValid }) => isValid)).toEqual([false, true, true]);
  });

  it('only raises and lowers out of turn, and leaves banned tiles alone until he has played', async () => {
    await hold('123m 55p 15z');
    receive(new ML.msgPlayLmts({ nSeat: OWN, nMahs: tiles('5z') }));
    await tap('1z');
    expect(raised()).toEqual(tiles('1z'));
    await tap('1z');
    await tap('5z');
    expect([raised(), discardsSent()]).toEqual([[], []]);
    receive(play(OWN, tile('1z')));
    await tap('5z');
    expect(raised()).toEqual(tiles('5z'));
  });

  it('takes one click in the desktop shell', async () => {
    await hold('123m 55p 1z 5z 9s');
    vi.spyOn(protocolManager, 'desktopShell', 'get').mockReturnValueOnce(true);
    tell('dealCard', 'initOutCardType');
    const { x, y } = ownTiles(canvas())[0].node;
    for (const step of [0, 1]) pointer('move', 0, x + step, y);
    await tap('1m');
    expect(discardsSent()).toEqual(tiles('1m'));
  });

  it('keeps a discard that comes before the deal is sorted', async () => {
    receive(new ML.msgStartGame(), ...tileMessages(DEALT));
    await client.pass(300);
    expect(hand()).toEqual(tiles(DEALT.seats[0].hand));
    receive(play(OWN, tile('9p')));
    await client.pass(2000);
    expect(hand()).toEqual(tiles('1s 345m 7z 67s 478p 22z 5z'));
  });
});

describe('help', () => {
  it('points at the discards that leave the hand waiting, and shows the waits of a raised one', async () => {
    receive(...resumedHand(MID_HAND));
    const hints = ownTiles(canvas()).flatMap(({ look }) => (look.hint ? [[look.tile, look.hint]] : []));
    expect(hints).toEqual([
      [tile('1m'), 'best'],
      [tile('6p'), 'ordinary'],
      [tile('9p'), 'ordinary'],
    ]);
    await tap('1m');
    expect(tilesIn(canvas(), 'cardMjFan').map(({ look }) => look.tile)).toEqual(tiles('36m 69p 1s'));
    await tap('4m');
    expect(ui.isShow('cardMjFan')).toBe(false);
    expect(tilesIn(canvas(), 'cardView').flatMap(({ look }) => (look.isSame ? look.tile : []))).toEqual(
      tiles('4m'),
    );
  });

  it('keeps the worth of a thrown joker while the others play, also when a kind runs out', async () => {
    await hold('123m 456s 11s');
    receive(play(OWN, tile('1s')), ...leftDiscards('5p'), take(seatAt(1), ENUM_MS_VALUE.MV_BACK));
    press('tingBtn');
    await client.pass(50);
    expect(textsIn('cardMjFan')).toEqual(['爆头 4番', '摸任意一张牌可胡']);
  });

  it('shows off a winning draw, and holds the seals back until it has landed', async () => {
    await hold('123m 55p 78s');
    receive(take(OWN, tile('9s')), power(PASS | PLAY | WIN));
    await client.pass(500);
    expect([hand().length, seals()]).toEqual([7, []]);
    await client.pass(500);
    expect([hand().at(-1), seals()]).toEqual([tile('9s'), ['win', 'pass']]);
  });

  it('ends that show when a move comes in between', async () => {
    await hold('123m 55p 78s');
    receive(take(OWN, tile('1s')), power(PASS | PLAY | WIN), play(OWN, tile('7s')));
    await client.pass(1500);
    expect([hand(), seals()]).toEqual([tiles('1s 123m 8s 55p'), []]);
  });
});

describe('claims', () => {
  it('raises and locks the tiles on offer until the player passes', async () => {
    await hold('2455m 55p 9s');
    receive(...leftDiscards('5p'), power(PASS | PUNG));
    await tap('9s');
    expect([seals(), raised()]).toEqual([['pung', 'pass'], tiles('55p')]);
    press('btn_guo');
    await tap('9s');
    expect([seals(), raised(), sent(ML.msgCancel).length]).toEqual([[], tiles('9s'), 1]);
  });

  it('sends a pung once, and then lets the player discard', async () => {
    await hold('2455m 55p 9s');
    receive(...leftDiscards('5p'), power(PASS | PUNG));
    press('btn_peng');
    press('btn_peng');
    receive(meld(OWN, ENUM_CMF.CMF_PUNG, seatAt(3), tiles('555p'), tiles('5p')));
    await client.pass(300);
    await tap('9s', 2);
    expect([sent(ML.msgAction).length, seals(), discardsSent()]).toEqual([1, [], tiles('9s')]);
  });

  it.each([
    ['the discard that may be claimed', '4p', [tile('4p')]],
    ['no discard that has been claimed', '9m', []],
  ])('shows %s to a player who comes back', async (_, text, newest) => {
    await hold('23455p 1z 9s');
    const turn = { nJustSeat: seatAt(3), nJustPlayed: tile(text) };
    receive(new ML.msgTurnData(turn), new ML.msgRelinkEnter(), power(PASS | CHOW));
    expect(
      tilesIn(canvas(), 'cardView').flatMap(({ look }) => (look.newestOf === 3 ? look.tile : [])),
    ).toEqual(newest);
  });

  it('lets the player choose among chows', async () => {
    await hold('1245m 55p 9s');
    receive(...leftDiscards('3m'), power(PASS | CHOW));
    press('btn_chi');
    await client.pass(50);
    press('choice1');
    press('choice1');
    client.settle();
    expect(sent(ML.msgAction).map(({ tCombs }) => tCombs?.nMahs)).toEqual([tiles('234m')]);
  });

  it('does not let the list of waits take the place of a choice', async () => {
    await hold('23445m 55p');
    receive(...leftDiscards('3m'), power(PASS | CHOW));
    press('btn_chi');
    await client.pass(50);
    expect(isSeen('tingBtn')).toBe(true);
    press('tingBtn');
    await client.pass(50);
    expect(isSeen('choice1')).toBe(true);
  });

  it('offers the drawn kong once it has landed, not the one that was passed', async () => {
    await hold('555m 999p 2z');
    receive(...leftDiscards('5m'), take(OWN, tile('9p')), power(PASS | PLAY | KONG));
    await client.pass(50);
    expect(ownTiles(canvas()).filter(({ node }) => node.y > LAYOUT.ownHand.y)).toHaveLength(1);
    await client.pass(300);
    expect(raised()).toEqual(tiles('9999p'));
    press('btn_gang');
    client.settle();
    expect(sent(ML.msgAction)).toMatchObject([
      { tCombs: { nFlag: ENUM_CMF.CMF_CKONG, nMahs: tiles('9999p') } },
    ]);
  });
});

it('takes unknown tiles and empty hands in its stride', async () => {
  await hold('123m 55p 15z');
  receive(take(OWN, 200), play(OWN, 201), meld(seatAt(1), ENUM_CMF.CMF_TKONG, 9, [202]), power(0xff));
  tell('dealCard', 'endGame');
  receive(play(seatAt(1), 0));
  await client.pass(1000);
  expect(vi.mocked(console.error).mock.calls).toEqual([]);
});
