/*
 * Turns a tab into the list of things that its shelf draws. `propsOn` picks and orders the props,
 * `thingsOn` gives each the common picture and news mark, and the tab's row in `looks` is spread
 * last so that it can override them. Marks, holdings and dress are read anew at each call.
 */
import { smallBgPath } from '#framework/bundles/loadImages';
import { ENDLESS } from '#lobby/base/props/catalogue/prop';
import type { Prop } from '#lobby/base/props/index';
import { listOf, type Tab } from './bagConfig';
import { markedOn } from './bagNews';
import { countOf, isFree, isOwned, pictureOf, timeLeft, wornBubble, wornCardBack, wornIn } from './holdings';

export type ShelfTab = Exclude<Tab, 'Role'>;

/** What a tile shows. */
export interface Thing {
  prop: Prop;
  picture: string;
  isNew: boolean;
  isInUse?: boolean;
  /**
   * Set for a head frame that is neither owned nor free.
   */
  isLocked?: boolean;
  /** The tile takes no tap. */
  isSpent?: boolean;
  count?: number;
  /** Below the name. */
  note?: string;
  /** Of the tile's own button. */
  action?: string;
}

export interface Shelving {
  isSkin: boolean;
  /** The dress that he has asked for since the last prop record. */
  asked?: number;
}

type Look = (prop: Prop, shelving: Shelving) => Partial<Thing>;

function background(prop: Prop, asked: number | undefined, isSmall: boolean): Partial<Thing> {
  const isInUse = wornIn(prop.type) === prop.id;
  const picture = pictureOf(prop);
  // A background that is on the shelf without being owned is one worn through its VIP level, as
  // `isHis` lets no other through. A `vip` of 3 makes the note 会员3免费, and such a background is not
  // marked as new.
  const isLent = !isOwned(prop);
  return {
    picture: isSmall ? smallBgPath(picture) : picture,
    isInUse,
    isSpent: isInUse || prop.id === asked,
    note: isLent ? `会员${prop.vip}免费` : isFree(prop) ? prop.desc : `剩余时间:${timeLeft(prop)}`,
    ...(isLent && { isNew: false }),
  };
}

export function cardBackAction(prop: Prop, asked?: number): string | undefined {
  // What he asked for outranks what the record says. With 20 worn and 30 asked for, 30 has no
  // action and 20 is offered again.
  if (prop.id === (asked ?? wornCardBack())) return undefined;
  return isOwned(prop) || isFree(prop) ? '使用' : prop.attr;
}

/**
 * A look returns only what differs from the common values. A key that it leaves out keeps the
 * value from `thingsOn`.
 */
const looks: Record<ShelfTab, Look> = {
  DaoJu: ({ id }) => ({ count: countOf(id) }),
  ZhuangBan(prop) {
    const isInUse = wornIn(prop.type) === prop.id;
    return isOwned(prop) ? { isInUse } : { isInUse, isLocked: !isFree(prop), isNew: false };
  },
  BiZhi: (prop, { asked }) => background(prop, asked, true),
  ZhuoBu: (prop, { asked, isSkin }) => background(prop, asked, !isSkin),
  CardBack: (prop, { asked }) => ({
    isInUse: prop.id === wornCardBack(),
    action: cardBackAction(prop, asked),
  }),
  Tips(prop) {
    const left = timeLeft(prop);
    return { isInUse: prop.id === wornBubble(), note: left === ENDLESS ? '永久有效' : `剩余${left}` };
  },
};

/** Members wear some backgrounds without owning them. */
const isHis = (prop: Prop): boolean => isOwned(prop) || (!!prop.vip && wornIn(prop.type) === prop.id);

/** Frames and card faces are all shown, so that he sees what there is to get. */
function propsOn(tab: ShelfTab, isSkin: boolean): Prop[] {
  const list = listOf(tab, isSkin);
  if (tab === 'ZhuangBan' || tab === 'CardBack') return list;
  // Outside the skin edition a top prop sorts as -1, ahead of the positive ids: 5, 9 and 3 with 9
  // on top become 9, 3, 5.
  const place = ({ id, isTop }: Prop) => (isTop && !isSkin ? -1 : id);
  // `filter` makes a new array, so sorting does not disturb the list that `listOf` gave.
  return list.filter(isHis).sort((a, b) => place(a) - place(b));
}

export function thingsOn(tab: ShelfTab, shelving: Shelving): Thing[] {
  const marked = markedOn(tab);
  return propsOn(tab, shelving.isSkin).map(prop => ({
    prop,
    picture: pictureOf(prop),
    isNew: !marked.includes(prop.id),
    ...looks[tab](prop, shelving),
  }));
}
