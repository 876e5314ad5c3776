import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Button, getScene, type Node, resizeWindow, startLoop, stopLoop } from '#engine';
import { tapOn } from '#engine/testing';
import { analyticsController } from '#framework/analytics/analyticsController';
import { sound } from '#framework/sound/sound';
import { UserData } from '#session/userData';
import { useCardClient } from '../../client.fixture';
import { tell } from '../../model/bus';
import { ENUM_GAME_STEP, ENUM_PLAYER_STATE } from '../../model/gameDefine';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { ENUM_GAME_MODE } from '../../model/rules/cardRules';
import { cardsOf, textOf } from '../../model/rules/cards.fixture';
import { newLasting } from '../../model/table/lasting';
import { table } from '../../model/table/table';
import { deal, hand, ME, OWN, play, playerData, seating, state, step } from '../../script.fixture';
import buttonLayer from '../buttons/ButtonLayerScreen';
import { HostButtons } from '../buttons/HostButtons';
import cardPile from '../cards/CardPileScreen';
import { CardView } from '../cards/CardView';
import { slide } from '../scene/shownTable.fixture';
import dealCardLayer from './DealCardLayerScreen';

const test = useCardClient({ dealCardLayer, cardPile, buttonLayer });

/** The server seat before the own one, and the `sPrePowerSeat` of a first turn. */
const [LEFT, NOBODY] = [1, 4];

const view = () => getScene()?.getComponentInChildren(CardView) as CardView;
const node = (name: string) => getScene()?.find(name) as Node;
const shown = () =>
  textOf(
    view()
      .ownHand.cards.filter(card => card.node.active)
      .map(({ card }) => card),
  );
const raised = () =>
  textOf(
    view()
      .ownHand.cards.filter(({ node }) => node.y === 30)
      .map(({ card }) => card),
  );
const lying = (seat: number) => node(`outCardsPosArr${seat}`).children.filter(({ active }) => active).length;

const CAPTIONS = { btnPass: '不出', btnTip: '提示', btnOutCard: '出牌', chaodiBtn: '抄底' };
/** The bar's buttons; a disabled one stands in brackets. */
const bar = () =>
  Object.entries(CAPTIONS)
    .filter(([name]) => node(name).activeInHierarchy)
    .map(([name, caption]) => (node(name).getComponent(Button)?.interactable ? caption : `(${caption})`))
    .join(' ');

async function tap(name: string, times = 1): Promise<void> {
  for (let i = 0; i < times; i++) tapOn(node(name));
  await test.client.pass(200);
}

async function pick(from: number, to = from): Promise<void> {
  slide(view(), from, to);
  await test.client.pass(200);
}

async function receive(...messages: Parameters<typeof test.client.receive>): Promise<void> {
  await test.client.receive(...messages);
  await test.client.pass(200);
}

const turn = (sPowerSeat: number, sPrePowerSeat = sPowerSeat) =>
  new GL.msgPower({ sTurn: 5, sPowerSeat, sPrePowerSeat });
const sentPlays = () =>
  test.client.sentOf(GL.msgOutCards).map(m => [textOf(m.ucCards), m.sCardType, m.sTurn]);
const dealt = (cards: string) => new GL.msgPlayerCardsEx({ ucCards: cardsOf(cards), ucCount: cards.length });
const acknowledgements = () => test.client.sentOf(GL.msgWaitOpenCard).length;

async function holding(cards: string): Promise<void> {
  await receive(...deal(cardsOf(cards)));
  await test.client.pass(1500);
  test.client.forget();
}

beforeEach(async () => {
  table.lasting = newLasting();
  await test.client.enter(ME);
  await receive(
    ...seating({ nGameMode: ENUM_GAME_MODE.ZW_GAME_STEP_VQSK }),
    state(OWN, ENUM_PLAYER_STATE.ZW_PLAYER_STATE_PLAYING),
  );
});

describe('the own turn', () => {
  it('plays the run of a slide, once', async () => {
    await holding('3456799K');
    await receive(play(3, cardsOf('22')), turn(OWN, NOBODY));
    expect([shown(), bar()]).toEqual(['K9976543', '(不出) 提示 (出牌)']);
    await pick(7, 2);
    expect([raised(), bar()]).toEqual(['76543', '(不出) 提示 出牌']);
    await tap('btnOutCard', 2);
    expect([sentPlays(), bar()]).toEqual([[['76543', 105, 5]], '']);
    await receive(play(OWN, cardsOf('76543')));
    expect([shown(), raised(), lying(0)]).toEqual(['K99', '', 5]);
  });

  it('walks through the hints, and passes once with turn 0', async () => {
    await holding('3399KK');
    await receive(play(LEFT, cardsOf('55')), turn(OWN, LEFT));
    const hints = [];
    for (let press = 0; press < 3; press++) hints.push(await tap('btnTip').then(raised));
    expect([hints, bar()]).toEqual([['99', 'KK', '99'], '不出 提示 出牌']);
    await tap('btnPass', 2);
    tell('buttonLayer', 'tipPass');
    await test.client.pass(0);
    expect(sentPlays()).toEqual([['', 0, 0]]);
  });

  it('leaves only the pass when nothing beats the table, and frees the cards afterwards', async () => {
    await holding('3344');
    await receive(play(LEFT, cardsOf('55')), turn(OWN, LEFT));
    await tap('sortCardNode');
    await pick(0);
    expect([bar(), raised(), view().ownHand.cards[0].selectSpr.active]).toEqual(['不出', '', true]);
    expect(test.client.toldTo('playerInfo')).toContainEqual(['noBig', 0, false]);
    await receive(play(OWN, []), turn(3, LEFT));
    await pick(0);
    expect([bar(), raised()]).toEqual(['', '4']);
  });

  it('offers a run of bombs that was raised before the turn', async () => {
    table.room.gameConfig.nGameMode = ENUM_GAME_MODE.ZW_GAME_STEP_SVSK;
    await holding('5555 66666 7777');
    await pick(0, 12);
    await receive(play(LEFT, cardsOf('3333 4444 5555')), turn(OWN, LEFT));
    expect(bar()).toBe('不出 提示 出牌');
  });

  it('raises a hand that is one play', async () => {
    await holding('34567');
    await receive(turn(OWN));
    expect([raised(), bar()]).toEqual(['76543', '(不出) 提示 出牌']);
  });

  it('takes the buttons away when auto-play has moved', async () => {
    await holding('34');
    await receive(turn(OWN), play(OWN, cardsOf('4')));
    expect([shown(), bar()]).toEqual(['3', '']);
  });

  it('leaves the buttons to a player who comes back and is told his last play again', async () => {
    await holding('34');
    await receive(turn(OWN, LEFT), Object.assign(play(OWN, cardsOf('5')), { bIsReconntce: true }));
    expect(bar()).toBe('不出 提示 (出牌)');
  });

  it('offers 抄底 alone while another seat is on turn', async () => {
    await holding('34');
    await receive(new GL.msgCanChaoDi(), turn(LEFT));
    expect(bar()).toBe('抄底');
  });

  it('changes no button when a player is told again, as with a thrown prop', async () => {
    const told = (seat: number) => [playerData(seat), state(seat, ENUM_PLAYER_STATE.ZW_PLAYER_STATE_PLAYING)];
    await holding('34');
    await receive(new GL.msgCanChaoDi(), turn(LEFT), ...told(LEFT));
    expect(bar()).toBe('抄底');
    await receive(turn(OWN, LEFT), ...told(OWN));
    expect(bar()).toBe('不出 提示 (出牌) 抄底');
    await receive(play(OWN, cardsOf('4')), ...told(OWN));
    expect(bar()).toBe('');
  });
});

describe('the order of the hand', () => {
  it('empties the selection with every new layout, even while a card is rising', async () => {
    await holding('333K9');
    await receive(turn(OWN));
    slide(view(), 0);
    await tap('sortCardNode');
    expect([shown(), raised(), bar()]).toEqual(['333K9', '', '(不出) 提示 (出牌)']);
    await tap('sortCardNode');
    expect(shown()).toBe('K9333');
  });

  it('stays, with the cards that are raised, when the phone is turned', async () => {
    await holding('345KKA');
    await receive(turn(OWN));
    await pick(1, 2);
    resizeWindow(1600, 750);
    await test.client.pass(200);
    resizeWindow(1334, 750);
    await test.client.pass(200);
    expect([shown(), raised(), bar()]).toEqual(['AKK543', 'KK', '(不出) 提示 出牌']);
  });

  it('keeps a group at the right through a play, until it is restored', async () => {
    await holding('345KKA');
    await pick(1, 2);
    await tap('liPaiBtn');
    await receive(play(OWN, cardsOf('4')));
    expect([shown(), view().ownHand.cards.map(card => card.liPaiNode.active)]).toEqual([
      'A53KK',
      [false, false, false, true, true],
    ]);
    await tap('huiFuBtn');
    expect(shown()).toBe('AKK53');
  });

  it("takes the server's hand where it differs", async () => {
    await holding('345');
    await receive(
      new GL.msgPlayerCardsCheck({ nSeat: OWN, ucCards: cardsOf('9K'), ucCount: 2 }),
      play(OWN, cardsOf('3')),
    );
    expect(shown()).toBe('K9');
  });
});

describe('the deal', () => {
  beforeEach(() => receive(new GL.msgGameStart({ bIsStart: true }), dealt('3K5A9')));

  it('brings as many cards as there are, sorts them, and only then begins the turn', async () => {
    await receive(turn(OWN, NOBODY));
    expect([shown(), bar()]).toEqual(['3K5A9', '']);
    await test.client.pass(1000);
    expect([shown(), bar(), acknowledgements()]).toEqual(['AK953', '(不出) 提示 (出牌)', 1]);
  });

  it.each([
    ['a new hand', () => deal(cardsOf('78')), '87'],
    ['an own play', () => [turn(OWN), play(OWN, cardsOf('3')), turn(3, OWN)], 'AK95'],
  ])('is ended by %s', async (_, messages, cards) => {
    await receive(...messages());
    expect(shown()).toBe(cards);
    await test.client.pass(3000);
    expect([shown(), bar(), acknowledgements()]).toEqual([cards, '', 0]);
  });

  it('leaves a play on the table that was made meanwhile', async () => {
    await receive(turn(3, NOBODY), play(3, cardsOf('22')));
    await test.client.pass(3000);
    expect([shown(), lying(1)]).toEqual(['AK953', 2]);
  });

  it('shows the doubled faces, and holds the arrange button back until their bombs have flashed', async () => {
    await receive(new GL.msgPlayerConfig({ bDoubleBomb: true }), ...deal(cardsOf('38888')));
    await receive(new GL.msgDoubleBombCards({ ucCards: [8, 9], ucCardCount: 2 }));
    await test.client.pass(1200);
    expect([node('dbCardsPosNode').children.length, !!node('bombFlash'), node('liPaiBtn').active]).toEqual([
      2,
      true,
      false,
    ]);
    await test.client.pass(3000);
    expect([node('bombFlash'), node('liPaiBtn').active]).toEqual([null, true]);
  });
});

it('lays the plays that a returning player is told again on the table, without their bombs and voices', async () => {
  await holding('34');
  vi.mocked(sound.playEffect).mockClear();
  const again = (seat: number, cards: string, sCardType: number) =>
    Object.assign(play(seat, cardsOf(cards)), { sCardType, bIsReconntce: true });
  await receive(again(LEFT, '8888', 401), again(OWN, '', 0), again(3, '99999', 501), turn(OWN, 3));
  expect([lying(3), lying(1), test.client.toldTo('effectLayer')]).toEqual([4, 5, []]);
  expect(vi.mocked(sound.playEffect).mock.calls).toEqual([]);
});

it('sends a bomb at the play that it beats, and calls it out', async () => {
  await holding('34');
  await receive(play(LEFT, cardsOf('KK')), turn(3, LEFT));
  await receive(Object.assign(play(3, cardsOf('9999999')), { sCardType: 701 }));
  expect(test.client.toldTo('effectLayer').map(call => call.slice(0, 4))).toEqual([
    ['showBomb', 1, 7, 3],
    ['showXian', 1, 7, 3],
  ]);
  expect(vi.mocked(sound.playEffect)).toHaveBeenCalledWith('res/sound/Dialect/PTH/Man/qi_9', false, 'hall');
});

it('sets off the newest bomb alone for a page that was hidden', async () => {
  await holding('34');
  const bomb = (seat: number, cards: string) =>
    Object.assign(play(seat, cardsOf(cards)), { sCardType: 100 * cards.length + 1 });
  stopLoop();
  await receive(play(LEFT, cardsOf('KK')), turn(3, LEFT), bomb(3, '9999'), turn(LEFT, 3));
  await receive(bomb(LEFT, 'QQQQQ'), turn(OWN, LEFT));
  startLoop();
  await test.client.pass(200);
  expect(test.client.toldTo('effectLayer').map(call => call.slice(0, 4))).toEqual([
    ['showBomb', 3, 5, 1],
    ['showXian', 3, 5, 1],
  ]);
});

it('takes the play of a finished seat away when the turn goes by it', async () => {
  await holding('34');
  await receive(
    play(3, cardsOf('5')),
    new GL.msgWinOrder({ ucSeat: 3, ucOrder: 0 }),
    play(OWN, cardsOf('4')),
  );
  await receive(turn(0, OWN));
  expect([lying(0), lying(1)]).toEqual([1, 0]);
});

it('offers the next hand only after this one, and goes on once', async () => {
  await holding('34');
  tell('buttonLayer', 'showContinueBtn', true);
  expect(node('readyNode').activeInHierarchy).toBe(false);
  await receive(step(ENUM_GAME_STEP.ZW_GAME_STEP_WIN_LOST));
  tell('buttonLayer', 'showContinueBtn', true);
  await tap('readyNode', 2);
  expect(test.client.toldTo('downUpLayer')).toEqual([['checkContinueGame']]);
});

it('draws unknown cards as nothing, and needs no more nodes from hand to hand', async () => {
  const counts = [];
  for (const long of ['3', '34567', '33']) {
    await receive(play(0, cardsOf(long)));
    await receive(new GL.msgGameStart({ bIsStart: true }), dealt('3K5A9'));
    await test.client.pass(1500);
    await receive(hand(OWN, [3, 99]), play(LEFT, [200, 4]), turn(OWN, LEFT));
    let count = 0;
    getScene()?.walk(() => count++);
    counts.push(count);
  }
  expect(new Set(counts).size).toBe(1);
  expect(view().ownHand.cards.map(({ art }) => art.active)).toEqual([true, false]);
  expect(vi.mocked(console.error)).not.toHaveBeenCalled();
});

it("reports an invitation under the host's account", () => {
  const evt = vi.spyOn(analyticsController, 'evt').mockImplementation(() => {});
  UserData.userId = 'host';
  getScene()?.getComponentInChildren(HostButtons)?.onShareBtn();
  expect(evt.mock.lastCall?.slice(0, 2)).toEqual(['host', 27003]);
});
