import { readFileSync } from 'node:fs';
import * as read from '#framework/format/read';
import type { Feature } from '../../gateway/Feature';
import { sell } from '../../gateway/goods';
import type { Player } from '../../gateway/Player';
import { passingStateOf } from '../../gateway/stateOf';
import type { World } from '../../gateway/World';
import { sessionIn } from '../../gateway/web/forPlayer';
import type { Page } from '../../gateway/web/pages';
import { Content } from '../../serveHttp';

/** In yuan. Any less would still count as a purchase wherever purchases are rewarded. */
const LEAST_PRICE = 1;

const tipsOf = passingStateOf((_: Player) => ({ count: 0 }));

// A web game names its own prices and hands out its own goods.
sell({
  id: 2623,
  name: '网页游戏充值',
  yuan: (_, { price }) => Math.max(LEAST_PRICE, read.number(price)),
  items: [],
  bought: player => {
    tipsOf(player).count++;
  },
});

const game = readFileSync(new URL('./varnak.html', import.meta.url), 'utf8');
const stranger = `<!doctype html><meta charset="utf-8">
<body style="display: grid; place-items: center; min-height: 90vh; background: #14695d; color: #fffbf0; font: 24px sans-serif">
<p>登录信息已失效，请重新进入游戏。</p>`;

const html = (text: string) => new Content('text/html; charset=utf-8', text);

const safe = (text: string): string => text.replace(/[<>&"'\\]/g, sign => `&#${sign.charCodeAt(0)};`);

/** Addresses of the web game hold the player's session. */
const playerIn = (query: URLSearchParams, { players }: World): Player | undefined =>
  players.withSession(sessionIn(query.get('ssid') ?? ''));

const page: Page = (query, world) => {
  const player = playerIn(query, world);
  if (!player) return html(stranger);
  return html(
    game.replaceAll('{{name}}', () => safe(player.nickname)).replaceAll('{{numid}}', String(player.numid)),
  );
};

/** How many tips he has paid: the client tells the page nothing of a payment. */
const tips: Page = (query, world) => {
  const player = playerIn(query, world);
  return player && tipsOf(player);
};

export const games: Feature = { pages: { 'GET /games/99001': page, 'GET /games/99001/tips': tips } };
