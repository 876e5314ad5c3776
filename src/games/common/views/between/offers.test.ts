import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { pass } from '#engine/testing';
import { Hall } from '#framework/hall';
import { pfbm } from '#framework/ui/pfbm';
import { protocolManager } from '#net/messages/ProtocolManager';
import { Offers } from '../../model/between/Offers';
import { roomsOf } from '../../model/between/rooms';
import { TopUp } from '../../model/between/TopUp';
import { Timers } from '../../model/Timers';
import { GAMES, useSide } from './sides.fixture';

const REQUESTS = [
  'onReqDoubleGiftGift',
  'onReRevengeGift',
  'onReqBankruptGiftEx',
  'onReqBankruptcy',
] as const;
const GRANTED = { flag: 0, info: {} };

describe.each(GAMES)('the offers at $name', ({ game, ways, isCards }) => {
  const { side, table, controller, told, sitIn } = useSide(game, ways);
  let offers: Offers;
  /** The dialogs that are open, and all that ever were. */
  let open: string[];
  let seen: string[];
  let asked: ((answer: unknown) => void)[];

  const answer = (reply: unknown = GRANTED) => asked.at(-1)!(reply);
  const callback = (event: string, at: number) =>
    told.filter(call => call[1] === event).at(-1)![2 + at] as () => void;
  function close(closed = callback('callbackClose', 0)): void {
    open.pop();
    closed();
  }
  const refreshes = () => controller.reqCurrencyInfo.mock.calls.length;

  /** Up to the request for the bankrupt gift. */
  function ruin(): void {
    offers.rescue();
    if (isCards) answer({ flag: 1 });
  }

  beforeEach(() => {
    [open, seen, asked] = [[], [], []];
    for (const request of REQUESTS)
      vi.spyOn(Hall.lobbyAwardController, request).mockImplementation(
        (...call: unknown[]) => void asked.push(call.at(-1) as () => void),
      );
    vi.spyOn(pfbm, 'isShow').mockImplementation((name => open.includes(String(name))) as typeof pfbm.isShow);
    vi.spyOn(Hall, 'openFeature').mockImplementation((name, waited) => {
      expect(open).toEqual([]);
      open.push(name);
      seen.push(name);
      waited?.();
      return { cb: (shown: () => void) => shown() } as never;
    });
    vi.spyOn(Hall.HallData, 'getUserIsFisrtCharge').mockReturnValue(false);
    vi.spyOn(Hall.HallData, 'getBrokenApplyCount').mockReturnValue(3);
    sitIn(1, 100);
    offers = new Offers(side);
  });
  afterEach(() => offers.close());

  it.each([
    [5, ['doubleGiftLayer']],
    [0, []],
    [-5, isCards ? ['revengePropLayer'] : []],
  ])('after a score of %d are %j, once for a doubled answer', (score, dialogs) => {
    table.score = score;
    offers.afterHand();
    for (const take of [...asked, ...asked]) take(GRANTED);
    expect(seen).toEqual(dialogs);
  });

  it('are none in the desktop shell, where nothing can be had', () => {
    vi.spyOn(protocolManager, 'desktopShell', 'get').mockReturnValue(true);
    table.score = -5;
    offers.afterHand();
    offers.rescue();
    expect([asked, seen]).toEqual([[], []]);
  });

  it('lead a ruined player from dialog to dialog, and to the late subsidy only without new gold', () => {
    const claims = { nCountDown: 9, nMaxGotFree: 1 };
    Hall.HallData.setData('respXinRenBuZhuInfo', claims);
    // Mahjong has no room of level 3.
    roomsOf(side).splice(0, 9, { ...roomsOf(side)[1], vrRoomLv: 3 });
    for (const gain of [0, 3000]) {
      [open, seen] = [[], []];
      sitIn(3, 100);
      offers = new Offers(side);
      ruin();
      answer();
      close();
      answer();
      table.gold += gain;
      close(callback('updateDiBaoInfo', 2));
      expect(seen).toEqual(['bankruptLayerEx', 'dibaoLayer', ...(gain ? [] : ['xinRenBuZhu'])]);
      offers.close();
    }
  });

  it.each([
    [3, ['bankruptLayerEx', 'dibaoLayer']],
    [4, ['bankruptLayerEx']],
  ])('have a relief up to level 3: at level %i are %j', (level, dialogs) => {
    const [room] = roomsOf(side);
    roomsOf(side).splice(0, 9, { ...room, vrRoomLv: level });
    sitIn(level, 100);
    ruin();
    answer();
    close();
    answer();
    expect(seen).toEqual(dialogs);
  });

  it('are only the relief for a new player in the lowest room', () => {
    sitIn(0, 100);
    ruin();
    answer();
    close(callback('updateDiBaoInfo', 2));
    expect(seen).toEqual(['dibaoLayer']);
  });

  it.each<[string, () => unknown]>([
    ['is never answered', () => {}],
    ['is refused, and the shop goes by itself', () => [answer({ flag: 1 }), open.pop()]],
    ['is garbled, and the shop goes by itself', () => [answer('?'), open.pop()]],
    ['opens a dialog without goods', () => [answer(), open.pop()]],
  ])('reach the relief when the request for the gift %s', async (_, mishap) => {
    ruin();
    mishap();
    await pass(5100);
    answer();
    expect(open).toEqual(['dibaoLayer']);
  });

  it('wait for an open dialog, however long, and for one that has hidden with its payment', async () => {
    table.score = 5;
    offers.afterHand();
    answer();
    offers.afterContinue();
    await pass(20_000);
    expect(seen).toEqual(['doubleGiftLayer']);
    open.pop();
    await pass(3000);
    callback('onUpdateData', 1)();
    expect([seen, refreshes()]).toEqual([['doubleGiftLayer', 'StoreLayer'], 1]);
  });

  it('drop what comes after the next hand has begun, but for the gold of a relief', async () => {
    ruin();
    answer();
    close();
    offers.stop();
    answer();
    await pass(600);
    expect([seen, refreshes()]).toEqual([['bankruptLayerEx'], 1]);
  });

  it.each([false, true])(
    'have the lobby show a relief that comes late, unless a hand runs: %s',
    async isRunning => {
      vi.spyOn(side, 'isHandRunning').mockReturnValue(isRunning);
      ruin();
      answer();
      close();
      await pass(5100);
      // False asks for it.
      expect([answer(), open]).toEqual([isRunning, []]);
    },
  );

  it('lead from the relief to the next hand, once its gold is there', async () => {
    ruin();
    answer();
    close();
    answer();
    const goesOn = vi.spyOn(side, 'continue').mockReturnValue();
    callback('updateDiBaoInfo', 1)();
    expect(goesOn).not.toHaveBeenCalled();
    for (const [, done] of controller.reqCurrencyInfo.mock.calls) done({ purse: '3000' });
    expect(goesOn).toHaveBeenCalledOnce();
  });

  it('show the gold of a relief to a player who has lost his seat', async () => {
    vi.spyOn(side, 'seat').mockReturnValue(undefined);
    const shows = vi.spyOn(side, 'showGold');
    ruin();
    answer();
    close();
    answer();
    await pass(600);
    controller.reqCurrencyInfo.mock.lastCall![1]({ purse: '3000' });
    expect(shows).toHaveBeenCalledWith('3000');
  });

  it('are taken away when the next hand begins, and not again at a later one', () => {
    vi.spyOn(pfbm, 'instance').mockReturnValue({ parent: {} } as never);
    const hides = vi.spyOn(pfbm, 'closeView').mockReturnValue();
    offers.afterContinue();
    offers.stop();
    expect(hides.mock.calls).toEqual([['StoreLayer']]);
    offers.stop();
    expect(hides).toHaveBeenCalledOnce();
  });

  it('are not moved by the dialog of an earlier chain', () => {
    table.score = 5;
    offers.afterHand();
    answer();
    ruin();
    const before = asked.length;
    close();
    expect(asked).toHaveLength(before);
  });

  it('end with a purchase, which takes the gift from its button', async () => {
    ruin();
    answer();
    close();
    callback('setBtnCallBack', 0)();
    close(callback('onUpdateData', 1));
    answer();
    await pass(6000);
    expect(seen).toEqual(['bankruptLayerEx', 'bankruptLayerEx']);
    expect(told).toContainEqual(['bankruptBtn', 'hideBankruptBtn']);
  });

  it('let "continue" wait behind the rescue at cards, and replace it at mahjong', () => {
    ruin();
    offers.afterContinue();
    expect(open).toEqual(isCards ? [] : ['StoreLayer']);
  });

  it('open nothing once the table is left', async () => {
    ruin();
    offers.close();
    answer();
    await pass(20_000);
    expect([seen, refreshes()]).toEqual([[], 0]);
  });

  it('take a top-up only as the answer to an own request, and ask again only with a pass', () => {
    const timers = new Timers();
    const topUp = new TopUp(side, timers);
    const reply = (cnt: number) => `"flag":0,"info":{"cnt":${cnt},"oldsr":100,"newsr":4000}`;
    topUp.take(reply(9));
    topUp.ask();
    for (const text of ['"flag', reply(0), reply(9)]) topUp.take(text);
    topUp.ask();
    timers.cancel();
    expect(Hall.HallData.getPlayAwardData()).toEqual({ cnt: 0, sr: 4000 });
    expect(controller.sendGetPlayAward).toHaveBeenCalledOnce();
  });
});
