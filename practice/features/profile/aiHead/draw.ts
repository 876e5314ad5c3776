import { AI_HEAD_STYLE } from '#lobby/base/identity/headConfig';
import { Content } from '../../../serveHttp';

interface Style {
  /** Steps of SVG filters. */
  filter: string;
  /** The colour of the frame, for each of the three results. */
  frames: string[];
}

const saturate = (by: number): string => `<feColorMatrix type="saturate" values="${by}"/>`;
const blur = (by: number): string => `<feGaussianBlur stdDeviation="${by}"/>`;

/** What becomes of red, green and blue, from dark to light: in flat steps, or blended. */
function tones(type: 'discrete' | 'table', red: string, green = red, blue = red): string {
  const curves = Object.entries({ R: red, G: green, B: blue }).map(
    ([colour, values]) => `<feFunc${colour} type="${type}" tableValues="${values}"/>`,
  );
  return `<feComponentTransfer>${curves.join('')}</feComponentTransfer>`;
}

const styles: Record<number, Style | undefined> = {
  [AI_HEAD_STYLE.Fashion_City]: {
    filter: saturate(1.3) + tones('table', '0 .2 .6 .9 1'),
    frames: ['#F0C050', '#E86A8A', '#3A4A6A'],
  },
  [AI_HEAD_STYLE.Cute_Animation]: {
    filter: blur(1.2) + saturate(1.5) + tones('discrete', '.3 .5 .7 .88 1', '.2 .42 .62 .8 .96'),
    frames: ['#FF9EB5', '#FFD166', '#8FE0D0'],
  },
  [AI_HEAD_STYLE.Three_Kingdoms]: {
    filter: saturate(0) + tones('table', '.16 .72 1', '.06 .45 .93', '.03 .2 .72'),
    frames: ['#B52E25', '#B8862E', '#1B6A50'],
  },
  [AI_HEAD_STYLE.Wu_Xia]: {
    filter: blur(0.8) + saturate(0.15) + tones('discrete', '.08 .3 .58 .82 .97'),
    frames: ['#22302E', '#4F8F86', '#8F2219'],
  },
  [AI_HEAD_STYLE.Anime_Games]: {
    filter: saturate(1.8) + tones('discrete', '.12 .4 .72 1', '.08 .36 .68 .96', '.3 .55 .82 1'),
    frames: ['#8A5CF0', '#35B6F2', '#FF7A45'],
  },
};

const SIDE = 320;
const MIDDLE = SIDE / 2;
const RING = `cx="${MIDDLE}" cy="${MIDDLE}" r="${MIDDLE - 7}"`;

/** Round portraits of a photo, each a little closer than the one before. None in a style that is unknown. */
export function draw(photo: Content, modelid: number): Content[] {
  const { filter, frames = [] } = styles[modelid] ?? {};
  const address = `data:${photo.type};base64,${Buffer.from(photo.body).toString('base64')}`;
  return frames.map((frame, i) => {
    const beyond = 24 * i;
    const side = SIDE + 2 * beyond;
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${SIDE}" height="${SIDE}" viewBox="0 0 ${SIDE} ${SIDE}">
<filter id="style" color-interpolation-filters="sRGB">${filter}</filter>
<clipPath id="round"><circle ${RING}/></clipPath>
<circle ${RING} fill="#FFFBF0"/>
<g clip-path="url(#round)"><image href="${address}" x="${-beyond}" y="${-beyond}" width="${side}" height="${side}"
 preserveAspectRatio="xMidYMid slice" filter="url(#style)"/></g>
<circle ${RING} fill="${frame}" fill-opacity="${0.08 * i}" stroke="${frame}" stroke-width="14"/>
</svg>`;
    return new Content('image/svg+xml', svg);
  });
}
