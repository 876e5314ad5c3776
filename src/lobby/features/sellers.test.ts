import { beforeEach, describe, expect, it, vi } from 'vitest';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { Closable } from '#framework/views/closable';
import { isTillTaken } from '#lobby/base/purchase/index';
import { findOn, middleOf, touch } from '#lobby/hands.fixture';
import { isOpen, play, press, textsIn, ui } from '#lobby/lobby.fixture';
import { useWholeLobby } from '#lobby/wholeLobby.fixture';
import { RespExchange } from '#net/services/exchangeMessages';
import { PayCode } from '#platform/payment/payResults';
import { UserData } from '#session/userData';
import { propsOf } from '../../../practice/gateway/props';
import { COUPON } from './exchange/model/product';
import { gifts } from './gifts.fixture';
import { addMascot } from './inventory/inventory.fixture';
import { type Seller, sellers } from './sellers.fixture';

const lobby = useWholeLobby();
/** What the player has read in boxes since he was shown the price. */
let told: string[];
let payments: number;

beforeEach(() => {
  told = [];
  payments = 0;
  const { pay } = lobby.store;
  vi.spyOn(lobby.store, 'pay').mockImplementation((...order) => {
    payments++;
    pay(...order);
  });
});

const QUESTIONS = ['messageBox1', 'messageBox2', 'messageBoxTip', 'TeHui_GiftInfo_Bg'];
const BOXES = [...QUESTIONS, 'awardBox', 'TreasureAwardBox', 'ExchangeDebrisTips'];
const isThere = (screen: string): boolean => isOpen(screen) && !!ui(screen);

/** Time passes for a player who reads each box and puts it away. */
async function live(seconds: number): Promise<void> {
  for (let passed = 0; passed < seconds; passed += 0.5) {
    await play(500);
    for (const box of BOXES.filter(isThere)) {
      told.push(textsIn(box).join(' '));
      pfbm.closeView(outsideName(box));
    }
  }
}

const sees = (screen: string, what: string): boolean =>
  isThere(screen) && (textsIn(screen).includes(what) || !!ui(screen).find(what)?.activeInHierarchy);

/** As far as there is something to tap. */
async function buyFrom({ taps: [shop, price, ...answers] }: Seller): Promise<void> {
  if (sees(shop, price)) await press(shop, price);
  for (const answer of answers) {
    const box = QUESTIONS.find(box => sees(box, answer));
    if (box) await press(box, answer);
  }
}

const PURCHASES = /order\/mobile|currencyexchange|buylevel|buybox|api\/709/;

/** Calls this when the servers have taken the order and he doesn't know it yet. True: the answer is lost. */
async function buyMeanwhile(seller: Seller, happens: () => boolean): Promise<void> {
  const called = vi.fn(happens);
  const isLost = () => !called.mock.calls.length && called();
  const { fetch } = globalThis;
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
    const answer = await fetch(...request);
    if (PURCHASES.test(String(request[0])) && isLost()) throw new Error('no route');
    return answer;
  });
  // The prize exchange has a link of its own.
  const { exchange } = lobby.player.links;
  const send = exchange?.send.bind(exchange);
  if (exchange)
    vi.spyOn(exchange, 'send').mockImplementation(message => {
      if (!(message instanceof RespExchange && isLost())) send?.(message);
    });
  await buyFrom(seller);
  expect(called).toHaveBeenCalled();
}

const closeScreen = ({ taps: [shop] }: Seller): void =>
  pfbm.instance(outsideName(shop))?.getComponent(Closable)?.onBtnClose();

/** There may be no way to it any more. */
const open = (seller: Seller): Promise<unknown> => Promise.resolve(seller.open(lobby)).catch(() => {});

async function reopen(seller: Seller): Promise<void> {
  closeScreen(seller);
  await live(1);
  await open(seller);
  await live(1);
}

/** The open screen offers no more than a new one does. */
async function expectUpToDate(seller: Seller): Promise<void> {
  const isOffered = () => sees(seller.taps[0], seller.taps[1]);
  const wasOffered = isOffered();
  await reopen(seller);
  expect(wasOffered && !isOffered()).toBe(false);
}

type Day = (seller: Seller) => Promise<void>;

/** They can befall any seller. */
const badDays: Record<string, Day> = {
  async 'when the answer is lost'(seller) {
    await buyMeanwhile(seller, () => true);
    await live(12);
  },
  async 'when he closes the screen'(seller) {
    lobby.store.behaviour = 'hasty';
    await buyMeanwhile(seller, () => {
      closeScreen(seller);
      return false;
    });
    await live(13);
  },
};

/** These only one who takes money. */
const badDaysAtStore: Record<string, Day> = {
  async 'when the goods are late, and he taps again'(seller) {
    lobby.store.behaviour = 'hasty';
    await buyFrom(seller);
    await live(6);
    await buyFrom(seller);
    await live(7);
  },
  async 'when they come to a screen that he has opened again'(seller) {
    lobby.store.behaviour = 'hasty';
    await buyFrom(seller);
    await live(2);
    await reopen(seller);
    await live(12);
    await expectUpToDate(seller);
  },
  async 'when he gives up at the store, and buys after all'(seller) {
    const cancel = (_: unknown, report: Parameters<typeof lobby.store.pay>[1]) =>
      void setTimeout(report, 3000, PayCode.cancelled, '');
    vi.mocked(lobby.store.pay).mockImplementationOnce(cancel);
    await buyFrom(seller);
    await live(4);
    told = [];
    await buyFrom(seller);
    await live(6);
  },
  async 'when the store never tells the result'(seller) {
    lobby.store.behaviour = 'forgets';
    await buyFrom(seller);
    await live(6);
  },
};

/** What he owns of each kind that a price can name. */
function purse(): Record<string, number> {
  const { player } = lobby;
  return { gold: player.gold, diamonds: player.diamonds, coupons: propsOf(player).counted[COUPON] };
}

describe.each(Object.entries(sellers))('%s is charged once, and its reward shown once,', (_, seller) => {
  const { price, reward, bringsNothing } = seller;
  const days = price ? badDays : { ...badDays, ...badDaysAtStore };

  it.each(Object.entries(days))('%s', async (_, spendDay) => {
    await addMascot();
    await seller.open(lobby);
    await play(1000);
    lobby.awards.length = 0;
    const before = purse();
    await spendDay(seller);

    const left = Object.entries(price ?? {}).map(([kind, count]) => [kind, before[kind] - count]);
    expect(purse()).toMatchObject(Object.fromEntries(left));
    expect(payments).toBe(price ? 0 : 1);
    const words = reward ? told.filter(text => text.includes(reward)) : [];
    expect([...lobby.awards, ...words]).toHaveLength(bringsNothing ? 0 : 1);
    expect(told.join()).not.toMatch(/失败|超时/);
    // Nothing waits any more, and he sees what he has.
    expect([isTillTaken(), isOpen('waitingLayer')]).toEqual([false, false]);
    expect([Number(UserData.sr), UserData.yb]).toEqual([lobby.player.gold, lobby.player.diamonds]);
  });
});

it.each(Object.entries(gifts))(
  '%s, claimed on a screen that was opened again since, is no longer offered',
  async (_, gift) => {
    await addMascot();
    await gift.given?.(lobby);
    await gift.open(lobby);
    await play(1000);
    const { fetch } = globalThis;
    vi.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new Error('no route')).mockImplementation(fetch);
    touch(middleOf(findOn(gift.taps[0], gift.taps[1])!));
    closeScreen(gift);
    await open(gift);
    await live(12);
    await expectUpToDate(gift);
  },
);
