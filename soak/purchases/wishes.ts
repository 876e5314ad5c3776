import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { GameH5 } from '#lobby/features/games/web/gameH5';
import { lobbyGameH5Controller } from '#lobby/features/games/web/lobbyGameH5Controller';
import { gifts } from '#lobby/features/gifts.fixture';
import { type Seller, sellers } from '#lobby/features/sellers.fixture';
import { findOn, isOpen, play, tap, until } from '#lobby/hands.fixture';

export interface Wish extends Seller {
  /** In place of a finger on the price: it takes more, or stands in a page of the web. */
  tap?(): unknown;
  /** He wants nothing back, and knows it is done when he has paid. */
  isPresent?: boolean;
}

const WEB_GAME = 99001;
const BOX = 'luckyBoxLayer';
const GAME = 'gameH599001';
const TIP = { type: 'pay', money: 6, product_id: 'tip', sid: '1', sign: 'practice' };

/** Everything that a player can get. */
export const wishes: Record<string, Wish> = {
  ...sellers,
  ...gifts,
  'another lucky box': {
    ...sellers['the lucky box'],
    async tap() {
      await tap(BOX, '再开一次');
      // A lost answer takes its time.
      for (let waited = 0; waited < 60 && (waited < 3 || !findOn(BOX, 'btnBuy')); waited++) await play(1000);
      await tap(BOX, 'btnBuy');
    },
  },
  'a tip in a web game': {
    async open() {
      lobbyGameH5Controller.showGameH5Layer(WEB_GAME);
      await until(() => isOpen(GAME));
    },
    taps: [GAME, 'gameWebView'],
    tap() {
      const message = `mobileapp:${encodeURIComponent(JSON.stringify(TIP))}`;
      pfbm.instance(outsideName(GAME))?.getComponent(GameH5)?.onLoadWebView('message', message);
    },
    bringsNothing: true,
    isPresent: true,
  },
};
