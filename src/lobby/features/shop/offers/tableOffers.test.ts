import { expect, it, vi } from 'vitest';
import * as read from '#framework/format/read';
import { UIEmit } from '#framework/uibus/uiEmit';
import { TOO_FAST } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { PayCode } from '#platform/payment/payResults';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { roomTable } from '../../../../../practice/gateway/rooms/roomTable';
import { isOpen, play, press, textIn, textsIn, until, useLobby } from '../../../lobby.fixture';
import doubleGiftLayer from './double/DoubleGiftLayerScreen';
import revengePropLayer from './revenge/RevengePropLayerScreen';

const lobby = useLobby({ doubleGiftLayer, revengePropLayer }, () => ({ options: { popups: true } }));
const GAME = 42038;
const requests = { doubleGiftLayer: 'onReqDoubleGiftGift', revengePropLayer: 'onReRevengeGift' } as const;
type Offer = keyof typeof requests;

function endHand(goldWon: number): void {
  const hand = {
    game: GAME,
    room: roomTable[0].rooms[0],
    level: 0,
    multiplier: 2,
    bombs: {},
    ranAway: false,
  };
  lobby.world.notices.handEnded.tell({ ...hand, player: lobby.player, won: goldWon > 0, goldWon });
}

const readReply = read.record({ flag: read.code, info: read.later });

/** Does what a table does after a hand. */
async function offer(screen: Offer, change = {}) {
  const table = { bought: vi.fn(), closed: vi.fn() };
  lobbyAwardController[requests[screen]](undefined, 0, GAME, reply => {
    const { flag, info } = readReply(reply);
    if (flag !== 0) return;
    openFeature(screen).cb(() => {
      UIEmit.emit(screen, 'onUpdateData', Object.assign({}, info, change), table.bought);
      UIEmit.emit(screen, 'callbackClose', table.closed, true);
    });
  });
  await play();
  return table;
}

it.each<[Offer, number, string[], object]>([
  ['doubleGiftLayer', 900, ['金币 60000', '赢翻倍 1次'], { gold: 60_000, 120348: 1 }],
  ['revengePropLayer', -250_000, ['+100000', '+120000', '267%'], { gold: 220_000 }],
])('%s is offered once for a hand of %i, and bought', async (screen, goldWon, texts, reward) => {
  endHand(-goldWon);
  await offer(screen);
  expect(isOpen(screen)).toBe(false);

  endHand(goldWon);
  const { bought, closed } = await offer(screen);
  expect(textsIn(screen)).toEqual(expect.arrayContaining([...texts, '6元']));
  await press(screen, '立即领取');
  await until(() => lobby.awards.length);
  expect([bought.mock.calls.length, closed.mock.calls.length, lobby.awards]).toEqual([1, 0, [reward]]);

  await offer(screen);
  expect(isOpen(screen)).toBe(false);
});

it.each<[Offer, number, object]>([
  ['doubleGiftLayer', 900, { propId: 1743 }],
  ['revengePropLayer', -900, { propid: 1650 }],
])('%s never pays the goods of an earlier offer', async (screen, goldWon, otherGoods) => {
  endHand(goldWon);
  const { closed } = await offer(screen);
  await press(screen, 'btnClose');
  expect(closed.mock.calls).toEqual([[true]]);

  endHand(goldWon);
  await offer(screen, otherGoods);
  await press(screen, '立即领取');
  expect([textIn('messageBox1'), lobby.orders]).toEqual([TOO_FAST, []]);
});

it.each([
  [42038, 1048],
  [42228, 1048],
  [42061, 1049],
  [42092, 1049],
])('the no-loss offer of game %i is sold by shop %i', async (gameid, shop) => {
  const asked = vi.spyOn(sanFangFuManager.getInstance(), 'reqProduct');
  endHand(-900);
  await offer('revengePropLayer', { gameid });
  expect(asked.mock.calls.map(([id]) => id)).toEqual([shop]);
});

it('the no-loss offer names diamonds where they pay, and ends after five minutes', async () => {
  lobby.world.options.offersForDiamonds = true;
  await lobby.sync();
  endHand(-900);
  await offer('revengePropLayer');
  expect(textsIn('revengePropLayer')).toEqual(expect.arrayContaining(['60', '05:00']));
  vi.setSystemTime(Date.now() + 300_000);
  await until(() => textIn('messageSimpleBox') === '本次免赔机会已过期，请下次再来~');
  expect(textsIn('revengePropLayer')).toContain('00:00');
  expect(textsIn('revengePropLayer')).not.toContain('立即领取');
  await press('revengePropLayer', '礼包已超时');
  expect(textIn('messageBox1')).toBe('礼包已超时');
});

it('ends in front of a player who cancels when the time is up', async () => {
  lobby.store.behaviour = 'silent';
  endHand(-900);
  await offer('revengePropLayer');
  vi.setSystemTime(Date.now() + 295_000);
  await press('revengePropLayer', '立即领取');
  await play(6000);
  sanFangFuManager.getInstance().onPayCB(PayCode.cancelled, '');
  await until(() => textsIn('revengePropLayer').includes('礼包已超时'));
});
