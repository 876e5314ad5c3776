/*
 * Answers what the player owns, wears and has left, and which picture and text a prop gets.
 * Holdings and dress are read from `UserData` at each call, so answers follow the record and
 * nothing is kept here.
 */
import { shortAmount } from '#framework/format/amounts';
import { HallData } from '#lobby/base/data/hallData';
import { type Prop, PropConfig } from '#lobby/base/props/index';
import { getPropEndTimeStr } from '#lobby/base/props/lasting';
import { UserData } from '#session/userData';

/**
 * Stands in when the dress record names no card face, so `wornCardBack` has a number to compare
 * with.
 */
const PLAIN_CARD_BACK = 20;
const PLAIN_BUBBLE = 21;

export const isOwned = ({ id }: Prop): boolean => !!UserData.getPropInfo(id);
export const isFree = ({ local }: Prop): boolean => local === 1;
export const countOf = (id: number): number => UserData.getPropInfo(id)?.count ?? 0;
export const timeLeft = ({ id }: Prop): string => getPropEndTimeStr(UserData.getPropInfo(id)?.timeend);

export const wornIn = (slot = 0): number | undefined => UserData.dressPropInfo[slot]?.props_id;
export const wornCardBack = (): number => wornIn(PropConfig.cardBackType) ?? PLAIN_CARD_BACK;
export const wornBubble = (): number => wornIn(PropConfig.tipsType) ?? PLAIN_BUBBLE;

/**
 * An empty path counts as missing, hence `||`: an empty `picLeft` with a `pic` of 'a' gives 'a'.
 */
export const pictureOf = ({ pic, picIcon, picLeft }: Prop): string => picLeft || pic || picIcon || '';

/** Fills in the most that a double card can bring. */
export const withCardLimit = (text = ''): string =>
  text.replace('%d', shortAmount(HallData.getDoublePropMax()));
