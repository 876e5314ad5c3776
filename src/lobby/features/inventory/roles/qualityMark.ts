/*
 * Shows a quality from 1 to 3 as a plate and a word, and hides its node for any other.
 */
import { Component, component, fields, frameAt, Label, Sprite } from '#engine';
import { ROLE_ART } from './figures';

/** From quality 1 on. */
const WORDS = ['普通', '稀有', '传说'];

/** How rare a role is. */
@component('QualityMark')
export class QualityMark extends fields(Component, { plate: Sprite, word: Label }) {
  show(quality = 0): void {
    // Quality 0 looks at place -1 and finds nothing.
    const word = WORDS[quality - 1];
    this.node.active = !!word;
    if (!word) return;
    this.plate.frame = frameAt(`${ROLE_ART}quality-${quality}`);
    this.word.text = word;
  }
}
