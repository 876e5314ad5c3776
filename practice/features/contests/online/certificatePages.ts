/*
 * Answers a request for a certificate with an SVG drawn for the player, or with the reason why he
 * can't have it. Each certificate gets a page of its own, which asks `refusalOf` first; `picture`
 * then joins the frame, the texts and the seal.
 */
import { readFileSync } from 'node:fs';
import {
  awardFor,
  type Certificate,
  certificates,
  MATCH_PATH,
} from '#lobby/features/contests/online/certificates';
import type { Player } from '../../../gateway/Player';
import { forSession, refused } from '../../../gateway/web/forPlayer';
import type { Pages } from '../../../gateway/web/pages';
import { Content } from '../../../serveHttp';
import { timeLeft } from './period';
import { boardIn, entrantOf } from './standings';

const ART = '../../../../assets/hall/res/texture/certificates';

const art = (name: string): string =>
  readFileSync(new URL(`${ART}/certificate-${name}.svg`, import.meta.url), 'utf8');

/**
 * Control characters are dropped, as XML forbids many of them even as references. The signs are
 * replaced in one pass, so the ampersand that a reference brings in is not escaped again.
 */
const escaped = (text: string): string =>
  text.replace(/\p{Cc}/gu, '').replace(/[<>&"']/g, sign => `&#${sign.charCodeAt(0)};`);

/**
 * `look` goes in unescaped, so it must be fixed markup and not a player's text.
 */
const line = (text: string, y: number, size: number, look = 'fill="#3A2414"'): string =>
  `<text x="400" y="${y}" font-size="${size}" ${look}>${escaped(text)}</text>`;

/**
 * A name of up to 12 signs keeps size 46. A longer one shrinks so that size times length stays
 * 560, such as 28 for 20 signs.
 */
const picture = ({ frame, title, lines }: Certificate, name: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 560" font-family="sans-serif" text-anchor="middle">
${art(frame)}
${line(title, 148, 58, 'fill="#B52E25" font-weight="bold"')}
${line(name, 250, Math.min(46, 560 / name.length), 'fill="#3A2414" font-weight="bold"')}
${lines.map((text, i) => line(text, 316 + 46 * i, 30)).join('\n')}
<g transform="translate(574 350) rotate(-12 70 70)">${art('seal')}
<text x="70" y="106" font-size="22" font-weight="bold" fill="#C9302A">组委会</text></g>
</svg>`;

/**
 * The certificate for joining needs a played hand and a name. The others also need the end of the
 * match, as places can change until then.
 */
function refusalOf(player: Player, certificate: Certificate): string | undefined {
  if (!entrantOf(player).hasPlayed) return '报名并完成1局比赛后才能领取证书';
  if (!entrantOf(player).details.name) return '请先登记个人信息';
  if (certificate === certificates.joined) return;
  if (timeLeft(player.world)) return '比赛未结束';
  // The award has to be the one for his own place, so a better place does not open the
  // certificates below it.
  if (awardFor(boardIn(player.world).placeOf(player)) !== certificate) return '您的排名无法领取该证书';
}

const pageOf = (certificate: Certificate) =>
  forSession((player, { down }) => {
    const refusal = refusalOf(player, certificate);
    if (refusal) return refused(refusal);
    const fileName = down ? `${certificate.page}.svg` : undefined;
    return new Content('image/svg+xml', picture(certificate, entrantOf(player).details.name), fileName);
  });

export const certificatePages: Pages = Object.fromEntries(
  Object.values(certificates).map(each => [`GET /${MATCH_PATH}/${each.page}`, pageOf(each)]),
);
