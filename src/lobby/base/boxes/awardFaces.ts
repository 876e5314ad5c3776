import { deployment } from '#framework/config/deployment';
import { exactAmount } from '#framework/format/amounts';
import * as read from '#framework/format/read';
import { ENDLESS, FOR_EVER } from '../props/catalogue/prop';
import { GetProp } from '../props/getProp';
import { type Prop, PropConfig } from '../props/propConfig';
import { getIconLevel } from '../tools/chargeItems';

/** How a reward looks, and the two parts of its caption. */
export interface AwardFace extends Caption {
  /** A path in the bundle "hall". */
  picture?: string;
  /** The path of an animation that takes the picture's place. */
  spine?: string;
  aniName?: string;
}

interface Caption {
  name: string;
  /** How much of it, or for how long. */
  amount?: string;
}

const { giftCard } = deployment;
const PHONE_CREDIT = '话费';

const props = GetProp.getInstance();

/** The face of an entry of what the player has received; nothing for a prop that this client doesn't know. */
export function awardFace(key: string, value: unknown): AwardFace | null {
  if (key === 'gold' || key === 'telFee') return money(key, value);
  if (key === 'zuanshi' || key === 'diamond') return money('zuanshi', value);
  if (key.includes('coupon')) return coupons(value);
  if (Number.isNaN(Number(key))) return ownFace(value);
  return (Number(key) === PropConfig.propDebrisId && exchangePrize(String(value))) || propFace(key, value);
}

function money(kind: string, value: unknown): AwardFace {
  const amount = Number(value);
  const { nameLabel, pathPic } = props.getPropPath(kind, amount, getIconLevel(kind, amount));
  return { picture: pathPic, name: nameLabel, amount: `x${exactAmount(amount)}` };
}

const readOwnFace = read.record({ pathPic: read.optional(read.text), nameLabel: read.text });
const readCoupons = read.record({ couponid: read.optional(read.number), value: read.numberOr(1) });

/** What is neither money nor a prop brings its picture and name along. */
function ownFace(value: unknown): AwardFace {
  const { nameLabel, pathPic } = readOwnFace(value);
  return { picture: pathPic, name: nameLabel };
}

/** So many coupons of any kind, or those with an id. */
function coupons(value: unknown): AwardFace {
  const { couponid, value: count } = readCoupons(typeof value === 'object' ? value : { value });
  const { nameLabel, pathPic } = props.getPropPath('coupon', couponid);
  return { picture: pathPic, name: nameLabel, amount: `x${count}` };
}

/** The exchange's coupons can stand for something else, which is then named in the amount. */
function exchangePrize(amount: string): AwardFace | null {
  const name = [giftCard, PHONE_CREDIT].find(word => amount.includes(word));
  if (!name) return null;
  const picture =
    name === giftCard
      ? 'res/texture/public/Award/giftCard'
      : props.getPropPath(PropConfig.propDebrisId).pathPic;
  return { picture, name, amount: amount.replace(name, '') };
}

/** The kinds of props: what stands for them, and how their captions tell the amount. */
const kinds: [
  props: Readonly<Record<string, Prop>>,
  picture: (prop: Prop) => string | undefined,
  caption: (prop: Prop, amount: unknown) => Caption,
][] = [
  [
    PropConfig.lobbyFashionBgProp,
    ({ pic }) => pic,
    (prop, amount) =>
      prop.type === PropConfig.headKuangType || prop.type === PropConfig.lobbyBgType
        ? lasting(prop, amount, prop.name, ' ')
        : counted(prop, amount),
  ],
  [PropConfig.gameFashionBgProp, icon, (prop, days) => lasting(prop, days, '桌布')],
  [PropConfig.gameTipsProp, icon, (prop, days) => lasting(prop, days, '气泡')],
  [PropConfig.roleProp, icon, (prop, days) => lasting(prop, days, prop.name, 'x ')],
  [
    PropConfig.lobbyNormalProp,
    icon,
    (prop, amount) => (prop.isTimed ? lasting(prop, amount, prop.name) : counted(prop, amount)),
  ],
];

function icon({ pic, picIcon }: Prop): string | undefined {
  return picIcon || pic;
}

function propFace(id: string, amount: unknown): AwardFace | null {
  for (const [table, picture, caption] of kinds) {
    const prop = table[id];
    if (!prop) continue;
    const { aniName, spine } = prop;
    return { picture: picture(prop), spine, aniName, ...caption(prop, amount) };
  }
  console.log(`物品不存在id:${id}`);
  return null;
}

/** Of what is had for some days. */
function lasting({ name }: Prop, time: unknown, kind: string, mark = 'x'): Caption {
  if (time === ENDLESS) return { name: kind, amount: ` ${ENDLESS}` };
  // Mails write the days with their unit.
  const days = Number.parseInt(String(time), 10);
  return days >= FOR_EVER ? { name, amount: ` ${ENDLESS}` } : { name: kind, amount: `${mark}${days}天` };
}

/** An amount that is no number stays away, unless it tells days or pieces. */
function counted({ name }: Prop, amount: unknown): Caption {
  const text = String(amount ?? '');
  if (text === ENDLESS) return { name, amount: ` ${ENDLESS}` };
  // The audition writes its coupons as "福利券2万张".
  const pieces = /[\d.]+[万亿]?张$/.exec(text);
  if (pieces) return { name, amount: `x${pieces[0]}` };
  const isTold = text.includes('天') || (text !== '' && !Number.isNaN(Number(text)));
  return isTold ? { name, amount: `x${text}` } : { name };
}
