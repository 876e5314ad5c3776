import { Component, component, fields, frameAt, Label, Node, type NodeProps, Sprite } from '#engine';
import { art } from './art';
import { Piece } from './Piece';
import { Head } from './people';
import { Text } from './Text';

const HEAD = 72;
/** From the side of the row to the bubble. */
const INDENT = 100;
/** From the top of the row to the bubble; the time stands there. */
const TOP = 34;
const PADDING = { x: 22, y: 16 };

export interface ChatLine {
  text: string;
  time: string;
  /** The player's own lines stand on the right. */
  isOwn: boolean;
}

/** One line of a conversation, as high as its text needs. It can be filled again, also for the other side. */
@component('Bubble')
export class Bubble extends fields(Component, {
  speaker: Node,
  /** For the owner to fill. */
  head: Sprite,
  time: Label,
  balloon: Sprite,
  words: Label,
}) {
  show({ text, time, isOwn }: ChatLine): void {
    const { node, balloon, words } = this;
    const side = isOwn ? 1 : -1;
    const edge = node.width / 2;
    this.setWords(text, node.width - 2 * (INDENT + PADDING.x));
    balloon.frame = frameAt(art(isOwn ? 'cell-on' : 'cell'));
    balloon.node.setSize(words.node.width + 2 * PADDING.x, words.node.height + 2 * PADDING.y);
    balloon.node.setPosition(side * (edge - INDENT - balloon.node.width / 2), -TOP - balloon.node.height / 2);
    this.time.text = time;
    this.time.node.x = side * (edge - INDENT - 8 - this.time.node.width / 2);
    this.speaker.x = side * (edge - INDENT / 2 + 4);
    node.height = TOP + balloon.node.height;
  }

  /** A short text keeps its own width. */
  private setWords(text: string, widest: number): void {
    const { words } = this;
    words.overflow = 'none';
    words.text = text || ' ';
    if (words.node.width <= widest) return;
    words.node.width = widest;
    words.overflow = 'wrap';
  }
}

/** The template of a conversation's rows. Fill it through its `Bubble`. */
export const ChatBubble = ({ width = 740, ...props }: NodeProps & { width?: number }) => (
  <node name="bubble" {...props} component={Bubble} size={[width, 100]} anchor={[0.5, 1]}>
    <Head name="speaker" width={HEAD} at={[0, -HEAD / 2 - 14]} />
    <Text name="time" style="quiet" fontSize={20} at={[0, -TOP / 2]} />
    <Piece art="cell" name="balloon" size={[100, 66]}>
      <Text name="words" fontSize={24} lineHeight={34} align="left" at={[0, 1]} />
    </Piece>
  </node>
);
