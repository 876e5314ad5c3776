import { readFileSync } from 'node:fs';
import * as read from '#framework/format/read';
import { SESSION } from '#framework/util/session';
import type { Feature } from '../../gateway/Feature';
import { sell } from '../../gateway/goods';
import type { Page } from '../../gateway/web/pages';
import { Content } from '../../serveHttp';

/** In yuan. Any less would still count as a purchase wherever purchases are rewarded. */
const LEAST_PRICE = 1;

// A web game names its own prices and hands out its own goods.
sell({
  id: 2623,
  name: '网页游戏充值',
  yuan: (_, { price }) => Math.max(LEAST_PRICE, read.number(price)),
  items: [],
});

const game = readFileSync(new URL('./varnak.html', import.meta.url), 'utf8');
const stranger = '<!doctype html><meta charset="utf-8"><p>登录信息已失效，请重新进入游戏。</p>';

const html = (text: string) => new Content('text/html; charset=utf-8', text);

const safe = (text: string): string => text.replace(/[<>&"'\\]/g, sign => `&#${sign.charCodeAt(0)};`);

/** The web game. Its page gets the player's number and session in the address. */
const page: Page = (query, { players }) => {
  const player = players.numbered(Number(query.get('numid')));
  if (!player || query.get('ssid') !== `{${SESSION.sessionEncode(player.session)}}`) return html(stranger);
  return html(
    game.replaceAll('{{name}}', () => safe(player.nickname)).replaceAll('{{numid}}', String(player.numid)),
  );
};

export const games: Feature = { pages: { 'GET /games/99001': page } };
