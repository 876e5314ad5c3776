/** What a prop dresses. The server and the tables use the same numbers. */
export const DressType = {
  headFrame: 31,
  lobbyBackground: 32,
  tableBackground: 33,
  cardBack: 36,
  bubble: 37,
  role: 38,
} as const;

/** The end of a prop that is had for good, in seconds. */
export const NEVER = 1956916577;
/** From so many days on, a prop is had for good. */
export const FOR_EVER = 1095;
/** How such a time reads. */
export const ENDLESS = '永久';

/** A prop as the player sees it. Pictures and animations are paths in the lobby's bundle. */
export interface Prop {
  id: number;
  name: string;
  /** In some texts "%d" stands for the most that a double card can win. */
  desc?: string;
  /** Shown when the prop has been used. */
  useInfo?: string;

  /** The dress type. The backs of cards that a season brought along have that of its head frames. */
  type?: number;
  /** Of a head frame: "vip" or "defaulrHead". Of card backs and bubbles: what the button says. */
  attr?: string;
  /** 1: everybody has it, and dresses it on the device alone. */
  local?: number;
  /** What its type dresses at first; `isTPMJDef` in the mahjong edition. */
  isDef?: true;
  isTPMJDef?: true;
  /** First in the bag. */
  isTop?: true;
  /** How much a gift changes the charm. */
  score?: number;
  /** Of a head frame: the percent that it adds to the gold won in a game. */
  winBonus?: number;
  /** Of a head frame: everybody is told when its wearer logs in. */
  isAnnounced?: true;
  csb?: string;
  /** How many the player has; only the tables write it, into the gifts. */
  count?: number;

  /** Of a normal prop in gold, or in diamonds where `buyType` says so; of dress always in diamonds. */
  price?: number;
  buyType?: 'zuanshi';
  /** The shop's purchase id. Nothing else can be bought there. */
  exchangeid?: number;
  /** The product of a bubble. */
  propid?: number;
  /** Place in the shop. */
  index?: number;
  /** "normal", "activity", or the VIP level, as "V4". */
  right?: string;
  vip?: number;
  productType?: 'prop' | 'timeprop' | 'propActive' | 'coupon' | 'tips';
  /** The only activity that gives it. */
  from?: string;
  /** Where the bag's button leads: a screen, "Vip", a season, or "UseProp_" and an id. */
  jump?: string;

  /** Empty when it has an animation instead. */
  pic?: string;
  /** Stands in for an empty `pic`. */
  picIcon?: string;
  picTitle?: string;
  spine?: string;
  aniName?: string;
  /** Of a bubble, by the seat's side of the table. */
  picLeft?: string;
  picRight?: string;
  picUp?: string;

  /** Though no dress, it is had for some days. */
  isTimed?: true;

  // Roles alone have the rest.
  quality?: number;
  maxLv?: number;
  /** As the names of its pictures have it. */
  nameAbbr?: string;
  sale?: number;
  salePrice?: number;
}

/** By id; whoever walks through a table does so by rising id. */
export type PropTable = Record<number | string, Prop>;

export const byId = (...props: Prop[]): PropTable => Object.fromEntries(props.map(prop => [prop.id, prop]));

export const propPicture = (id: number): string => `res/texture/public/Prop/img_prop_${id}`;
