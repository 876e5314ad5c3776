import { frameAt, getScene, Label, type Node, PictureLabel, Sprite, TextView } from '#engine';
import { purseText } from '#framework/format/amounts';
import { pfbm } from '#framework/ui/pfbm';
import { art } from '#kit';
import type { Entry } from '#lobby/base/entries/entry';
import { bottomEntries, leftEntries, topEntries } from '#lobby/shell/panels/entries';
import type { Player } from '../practice/gateway/Player';

const BROKEN = /undefined|NaN|\bnull\b|Infinity|\[object|\{\w*\}|%[sd]\b|\de[+-]\d/;
const WAIT_LAYERS = ['waitingLayer', 'forbidLayer'] as const;

function shownIn(node: Node | null, shown: Node[] = []): Node[] {
  if (!node?.active) return shown;
  shown.push(node);
  for (const child of node.children) shownIn(child, shown);
  return shown;
}

const textOf = (node: Node) => (node.getComponent(TextView) ?? node.getComponent(PictureLabel))?.text ?? '';

/** The texts on the screen in which a value is missing. */
export const brokenTexts = (): string[] =>
  shownIn(getScene())
    .filter(node => BROKEN.test(textOf(node)))
    .map(node => `${node.parent?.name}/${node.name}: ${textOf(node).slice(0, 80)}`);

/** The layers that have the player wait. */
export const openWaits = (): string[] => WAIT_LAYERS.filter(name => pfbm.isShow(name));

const CURRENCIES = { 'icon-coin': 'gold', 'icon-diamond': 'diamonds' } as const;
const PLATE = art('progress-bg');

/** What the purses on the screen say otherwise than the servers' books. */
export function wrongInPurse(player: Player): string[] {
  const plates = shownIn(getScene()).filter(node => node.getComponent(Sprite)?.frame === frameAt(PLATE));
  return Object.entries(CURRENCIES).flatMap(([icon, currency]) => {
    const purses = plates.filter(({ children }) => children.some(({ name }) => name === icon));
    const texts = purses.map(plate => textOf(plate.getComponentInChildren(Label)!.node));
    const held = purseText(player[currency]);
    if (!texts.length) return `no purse shows the ${currency}`;
    return texts.filter(text => text !== held).map(text => `${text} ${currency} for ${held}`);
  });
}

/** Lets time pass while a wait layer stands, and names those that outlast so many seconds. */
export async function lastingWaits(
  pass: (seconds: number) => Promise<void>,
  limit: number,
): Promise<string[]> {
  for (let waited = 0; waited < limit && openWaits().length; waited++) await pass(1);
  return openWaits();
}

/** The lobby's ways to its features, and whether a red dot calls there. */
export const shownEntries = (): string[] =>
  [...leftEntries, ...topEntries(), ...bottomEntries()].flatMap(({ name, dot }: Entry) => {
    const node = getScene()?.find(name);
    if (!node?.active) return [];
    return dot && node.find(dot)?.active ? [name, `${name} with its dot`] : name;
  });

/** What tells of a bad link, or has the player wait, although the link is sound. On a slow line some of it is true. */
export function falseNews(isSlow: boolean): string[] {
  const texts = shownIn(getScene()).map(textOf);
  const news = texts.filter(text => /网络|重连/.test(text));
  return isSlow ? news.filter(text => !/网络不稳定/.test(text)) : [...news, ...openWaits()];
}

/** What the messages say that stand on the screen. */
export const openBoxes = (): string[] =>
  shownIn(getScene())
    .filter(({ name }) => name.startsWith('messageBox'))
    .map(box => shownIn(box).map(textOf).filter(Boolean).join(' '));
