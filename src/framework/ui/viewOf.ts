import type { Component, Node } from '#engine';
import { getSceneName } from '../bundles/sceneMemory';
import { GameConfig, SkinCommonName } from '../config';
import { firstToUpperCase } from '../util/plainTexts';

/** The component on a node that goes by a name, whichever variant of it this edition and this scene use. */
export function viewOf(name: string, node: Node | null | undefined): Component | null {
  if (!node) return null;
  const { skinName } = GameConfig;
  const scene = getSceneName();
  const variants = [
    name + skinName,
    name + SkinCommonName,
    `${name}_${scene}${skinName}`,
    name,
    `${name}_${scene}`,
  ];
  for (const variant of variants) {
    const view = node.getComponent(variant) ?? node.getComponent(firstToUpperCase(variant));
    if (view) return view;
  }
  return null;
}
