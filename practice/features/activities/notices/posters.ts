import { readFileSync } from 'node:fs';
import { AD_PICTURES } from '#lobby/features/activities/notices/ads';
import type { Pages } from '../../../gateway/web/pages';
import { Content } from '../../../serveHttp';
import { BOX_DAYS } from '../luckyBox';

/** A picture of the client's, with the middle and the width that it has on a poster. */
type Figure = [art: string, x: number, y: number, width: number];

interface Poster {
  /** The ground's middle and rim, and the outline of the words. */
  colors: [light: string, dark: string, ink: string];
  title: string;
  line: string;
  /** How long it runs. */
  term: string;
  button: string;
  figures: Figure[];
}

const RED: Poster['colors'] = ['#F58A4C', '#A5201C', '#6A1410'];
const JADE: Poster['colors'] = ['#58CDB0', '#0F5A50', '#0B3B36'];
const PLUM: Poster['colors'] = ['#B777E6', '#43208C', '#2E1666'];
const BLUE: Poster['colors'] = ['#6CC0F4', '#1C4A9A', '#122E66'];

const stacked = (arts: string[], x: number, y: number, width: number) =>
  arts.map((art): Figure => [art, x, y, width]);
const heaps: Figure[] = [
  ['shop/gold-4', 118, 358, 190],
  ['shop/gold-3', 592, 362, 165],
];

const posters = {
  welcome: {
    colors: RED,
    title: '招财猫 天天到',
    line: '每天免费摇3次，金币最高加赠150%',
    term: '每日开放',
    button: '去摇一摇',
    figures: [
      ...heaps,
      ...stacked(['shake/cat-arm', 'shake/cat-body', 'shake/cat-head-happy'], 350, 285, 250),
    ],
  },
  diamonds: {
    colors: BLUE,
    title: '钻石商城',
    line: '桌布、气泡，钻石随心换',
    term: '长期开放',
    button: '前往商城',
    figures: [
      ['shop/diamond-3', 122, 358, 190],
      ['shop/diamond-4', 580, 358, 200],
      ['shop/diamond-6', 350, 300, 330],
    ],
  },
  cards: {
    colors: RED,
    title: '双扣争霸',
    line: '炸弹越大奖励越高，搭档等你来',
    term: '长期开放',
    button: '马上开局',
    figures: [...heaps, ['parts/bomb-cards', 368, 302, 390]],
  },
  box: {
    colors: PLUM,
    title: '幸运宝盒',
    line: '免费开盒，金币最高加赠700%',
    term: `注册后${BOX_DAYS}天内开放`,
    button: '去开宝盒',
    figures: [
      ...heaps,
      ...stacked(
        ['lid-open', 'light', 'hoard', 'body'].map(part => `luckyBox/box-${part}`),
        350,
        300,
        290,
      ),
    ],
  },
  mahjong: {
    colors: JADE,
    title: '麻将赢好礼',
    line: '获胜3局，小财神头像框戴3天',
    term: '任务期间有效',
    button: '查看任务',
    figures: [...heaps, ['parts/tiles', 350, 285, 350]],
  },
} satisfies Record<string, Poster>;
export type PosterName = keyof typeof posters;

function figure([art, x, y, width]: Figure): string {
  const file = readFileSync(new URL(`../../../../assets/hall/res/texture/${art}.svg`, import.meta.url));
  const box = `x="${x - width / 2}" y="${y - width / 2}" width="${width}" height="${width}"`;
  return `<image ${box} href="data:image/svg+xml;base64,${file.toString('base64')}"/>`;
}

const words = (text: string, x: number, y: number, size: number, fill: string, ink = 'none') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" stroke="${ink}" stroke-width="${size / 5}">${text}</text>`;

const ray = (x: number, y: number) => (_: unknown, i: number) =>
  `<path d="M0 0 900-80V80Z" transform="translate(${x} ${y}) rotate(${i * 22.5})" fill="#FFF" opacity=".09"/>`;

/** Twice as fine as its measures, for dense screens. */
const sheet = (
  width: number,
  height: number,
  [light, dark]: Poster['colors'],
  [x, y]: number[],
  body: string[],
) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${2 * width}" height="${2 * height}" viewBox="0 0 ${width} ${height}"
    font-family="Noto Sans SC,Noto Sans CJK SC,PingFang SC,Microsoft YaHei,sans-serif" font-weight="bold"
    text-anchor="middle" paint-order="stroke" stroke-linejoin="round">
  <radialGradient id="ground" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${0.6 * width}">
    <stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></radialGradient>
  <linearGradient id="shine" x2="0" y2="1"><stop stop-color="#FFF"/><stop offset="1" stop-color="#FFD15C"/></linearGradient>
  <linearGradient id="gold" x2="0" y2="1"><stop stop-color="#FFE08A"/><stop offset="1" stop-color="#F7A738"/></linearGradient>
  <clipPath id="rim"><rect id="paper" x="2" y="2" width="${width - 4}" height="${height - 4}" rx="18"/></clipPath>
  <use href="#paper" fill="url(#ground)"/>
  <g clip-path="url(#rim)">${Array.from({ length: 16 }, ray(x, y)).join('')}${body.join('')}</g>
  <use href="#paper" fill="none" stroke="#FFD15C" stroke-width="4"/></svg>`;

const spark = (x: number, y: number, r: number): string =>
  `<path d="M${x} ${y - r}q${r / 6} ${r * 0.84} ${r} ${r}q${-r * 0.84} ${r / 6} ${-r} ${r}q${-r / 6} ${-r * 0.84} ${-r} ${-r}q${r * 0.84} ${-r / 6} ${r} ${-r}z" fill="#FFFBF0"/>`;

const draw = ({ colors, title, line, term, button, figures }: Poster) =>
  sheet(
    700,
    518,
    colors,
    [350, 300],
    [
      `<path d="M0 392Q350 424 700 392V518H0z" fill="${colors[1]}" opacity=".75"/>`,
      spark(55, 196, 18),
      spark(187, 184, 10),
      spark(643, 203, 15),
      ...figures.map(figure),
      words(title, 350, 92, 72, 'url(#shine)', colors[2]),
      words(line, 350, 142, 27, '#FFFBF0', colors[2]),
      '<rect x="210" y="424" width="280" height="72" rx="36" fill="#0000" stroke="#00000040" stroke-width="6"/>',
      '<rect x="210" y="420" width="280" height="72" rx="36" fill="url(#gold)" stroke="#FFF3CF" stroke-width="3"/>',
      words(button, 350, 467, 32, '#6A3308'),
      words(term, 594, 488, 20, '#FFE49A', colors[2]),
    ],
  );

/** The client writes the dates below its title. */
const giftBanner = () =>
  sheet(
    920,
    140,
    PLUM,
    [740, 70],
    [
      figure(['shop/gold-4', 620, 84, 130]),
      figure(['shop/gold-3', 850, 88, 115]),
      figure(['parts/wealth', 740, 72, 128]),
      words('做任务 赢永久小财神', 246, 68, 44, 'url(#shine)', PLUM[2]),
    ],
  );

export const GIFT_BANNER = `/${AD_PICTURES}gift-tasks.jpg`;

/** Clients ask for ".jpg" whatever a picture is; browsers go by the type that the answer names. */
const served = (svg: () => string) => () => new Content('image/svg+xml', svg());

export const posterPages: Pages = Object.fromEntries([
  [`GET ${GIFT_BANNER}`, served(giftBanner)],
  ...Object.entries(posters).map(([name, poster]) => [
    `GET /${AD_PICTURES}${name}.jpg`,
    served(() => draw(poster)),
  ]),
]);
