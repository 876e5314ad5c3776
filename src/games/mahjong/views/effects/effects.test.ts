import { describe, expect, it, vi } from 'vitest';
import { tell } from '../../model/bus';
import { GLProtocol2 as GL, KICK_REASON } from '../../model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { meld, OWN, play, take } from '../../model/script.fixture';
import { ENUM_CMF } from '../../model/tiles/MahComb';
import { tile, tiles } from '../../model/tiles/tiles.fixture';
import { games, PRIVATE_RULE } from '../privateRoom/privateRoom.fixture';
import { hidePage, nodeAt, textsIn, useSeatedTable } from '../seated.fixture';
import { receive, resumedHand, seatAt } from '../table.fixture';
import { DEALT, MID_HAND } from '../tableStories.fixture';
import { CardMj } from '../tiles/CardMj';
import { wonBy } from './endings.fixture';

vi.mock('../../model/bus', { spy: true });

const test = useSeatedTable();
const waitEnds = () => test.sent(ML.msgEndWait).length;

const shown = () => textsIn('aniLayer');

/** From now on: whether a view has been told something. */
function listen(): (...call: unknown[]) => boolean {
  const { calls } = vi.mocked(tell).mockClear().mock;
  return (...call) => calls.some(told => call.every((word, i) => word === told[i]));
}

it.each([
  [0, true],
  [1, false],
])('tells the rules of a private room after %i hands: %s', async (played, isTold) => {
  receive(PRIVATE_RULE, games(played, 8));
  tell('aniLayer', 'showRoomRuleTip');
  await test.pass(100);
  expect(textsIn().some(text => text.startsWith('翻财神'))).toBe(isTold);
});

it('tells the rules also to a player who looks elsewhere when the hand begins', async () => {
  receive(PRIVATE_RULE, games(0, 8));
  hidePage();
  receive(new ML.msgStartGame());
  await test.pass(100);
  expect(textsIn().some(text => text.startsWith('翻财神'))).toBe(true);
});

describe('the end of a hand', () => {
  const end = async (...messages: Parameters<typeof receive>) => {
    receive(...resumedHand(MID_HAND), ...messages);
    const wasTold = listen();
    await test.pass(500);
    return wasTold;
  };
  const REVEAL = ['resultLayer', 'setActive', true];

  it('goes from the title, within 2.5 s, to the scores and then to the result', async () => {
    const wasTold = await end(...wonBy(1, [1013]));
    expect([shown(), wasTold('dealCard', 'endGame')]).toEqual([['三豪华清七对'], false]);
    await test.pass(2000);
    expect(shown()).toEqual(['-8000', '+24000', '-8000', '-8000']);
    expect([wasTold('dealCard', 'endGame'), wasTold(...REVEAL)]).toEqual([true, false]);
    await test.pass(2000);
    expect([shown(), wasTold(...REVEAL)]).toEqual([[], true]);
  });

  it('shows no title when nobody has won', async () => {
    await end(new GL.msgResult({ nWinLost: [0, 0, 0, 0] }));
    expect(shown()).toEqual(['0', '0', '0', '0']);
  });

  it('opens the result at once on a hidden page', async () => {
    const wasTold = await end(...wonBy(0, [20]));
    hidePage();
    expect([shown(), wasTold(...REVEAL)]).toEqual([[], true]);
  });

  it.each([0, 1500])('opens nothing over a hand that starts %i ms later', async delay => {
    const wasTold = await end(...wonBy(0, [20]));
    await test.pass(delay);
    receive(...resumedHand(DEALT));
    await test.pass(5000);
    expect([shown(), wasTold(...REVEAL)]).toEqual([[], false]);
  });

  it.each([
    ['opens the totals after the last game of a private room', false],
    ['leaves the totals to the player who has asked for them', true],
  ])('%s', async (_, hasAsked) => {
    const lastGame = new GL.msgGameTimeInfo({ nGameTime: 1, nCurGameTime: 1 });
    await end(new GL.msgRoomRuleExx({ nBoxMode: 1 }), ...wonBy(0, [20]), lastGame);
    await test.pass(3500);
    if (hasAsked) tell('aniLayer', 'stopShowDelay2TotalResult');
    await test.pass(2000);
    expect(!!nodeAt('totalResult')?.active).toBe(!hasAsked);
  });

  it.each([
    [OWN, true],
    [seatAt(1), false],
  ])('advises a cheaper room only to him who is out of gold (seat %i)', async (nSeat, isAdvised) => {
    const kick = new GL.msgKickReason({ nSeat, nReason: KICK_REASON.KICK_REASON_RS_LOW_LIMIT });
    const wasTold = await end(kick, ...wonBy(3, [20]));
    await test.pass(4500);
    expect(wasTold('downUpLayer', 'checkEndGame')).toBe(isAdvised);
  });
});

it.each([
  ['a turned-up joker after its flip', 1, 0],
  ['the white dragon at once', 0, 1],
])('reports %s', async (_, nJokerType, atOnce) => {
  receive(new GL.msgRoomRuleExx({ nJokerType }), ...resumedHand(DEALT));
  tell('aniLayer', 'showJokerAni', true);
  await test.pass(1000);
  expect(waitEnds()).toBe(atOnce);
  await test.pass(600);
  expect(waitEnds()).toBe(1);
});

describe('discards', () => {
  const discard = (view: number, text: string) => [
    take(seatAt(view), tile(text)),
    play(seatAt(view), tile(text)),
  ];
  const inFlight = () => nodeAt('flyingTiles').children.filter(({ isValid }) => isValid).length;
  function hiddenTiles(): number {
    let count = 0;
    nodeAt('dealCard').walk(node => {
      if (node.isValid && node.getComponent(CardMj) && !node.active) count++;
    });
    return count;
  }

  it('all land, however quickly one seat throws them', async () => {
    receive(...resumedHand(MID_HAND), ...discard(1, '5z'), ...discard(1, '6z'));
    expect([inFlight(), hiddenTiles()]).toEqual([2, 2]);
    await test.pass(600);
    expect([inFlight(), hiddenTiles()]).toEqual([0, 0]);
  });

  it('fly on unless they are the claimed one', async () => {
    receive(...resumedHand(MID_HAND), ...discard(1, '5z'), ...discard(2, '2s'));
    receive(meld(seatAt(3), ENUM_CMF.CMF_PUNG, seatAt(2), tiles('222s'), tiles('2s')));
    expect([inFlight(), hiddenTiles()]).toEqual([1, 1]);
    await test.pass(600);
    expect([inFlight(), hiddenTiles()]).toEqual([0, 0]);
  });
});
