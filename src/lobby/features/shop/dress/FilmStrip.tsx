import {
  Component,
  calls,
  component,
  Edges,
  fields,
  Label,
  Layout,
  Mask,
  Node,
  part,
  ScrollView,
  Sprite,
} from '#engine';
import { fill, Icon, Piece, Text, withTap } from '#kit';
import type { Prop } from '#lobby/base/props/index';
import { smallPicture, standingTo } from './kinds';
import type { StoreSceneBgLayer } from './storeSceneBgLayer';
import { thumbnailTerms } from './terms';

export const STRIP_HEIGHT = 176;
const SHADE = '#061E1C';

const Thumbnail = ({ prop, index }: { prop: Prop; index: number }) => (
  <node
    {...withTap(
      { on: calls<StoreSceneBgLayer>('onBtnBottomIcon'), data: index },
      { name: `thumbnail${index}`, size: [204, 156] },
    )}
  >
    <Piece art="cell-on" name="item_selected" size={[204, 156]} />
    <Sprite src={smallPicture(prop)} size={[186, 106]} at={[0, 16]} />
    <Sprite name="item_top_bg" color={SHADE} opacity={170} size={[186, 28]} at={[0, 55]} />
    <Text name="item_time" style="light" fontSize={20} size={[180, 28]} at={[0, 55]} />
    <Icon name="item_lock" icon="lock" width={40} at={[68, -14]} />
    <Text name="item_name" style="strong" fontSize={22} text={prop.name} size={[180, 32]} at={[0, -55]} />
  </node>
);

/** A thumbnail for each background, of which one is marked. */
@component('BackgroundStrip')
export class BackgroundStrip extends fields(Component, { film: ScrollView, content: Node }) {
  private thumbnails: Node[] = [];

  fill(list: Prop[]): void {
    this.content.destroyAllChildren();
    this.thumbnails = list.map((prop, index) => (<Thumbnail prop={prop} index={index} />).build());
    for (const thumbnail of this.thumbnails) this.content.addChild(thumbnail);
  }

  mark(index: number, seconds: number): void {
    this.thumbnails.forEach((thumbnail, i) => {
      thumbnail.find('item_selected')!.active = i === index;
      thumbnail.find('item_name')!.getComponent(Label)!.color = i === index ? '#6A3308' : '#FFFBF0';
    });
    this.film.scrollToPercentHorizontal(index / Math.max(1, this.thumbnails.length - 1), seconds);
  }

  showTerms(list: Prop[]): void {
    const now = Math.floor(Date.now() / 1000);
    this.thumbnails.forEach((thumbnail, i) => {
      const { note, isLocked = false } = thumbnailTerms(list[i], standingTo(list[i]), now);
      thumbnail.find('item_time')!.getComponent(Label)!.text = note;
      thumbnail.find('item_top_bg')!.active = !!note;
      thumbnail.find('item_lock')!.active = isLocked;
    });
  }
}

export const FilmStrip = () => (
  <node
    name="strip"
    component={BackgroundStrip}
    size={[0, STRIP_HEIGHT]}
    with={[part(Edges, { left: 0, right: 0, bottom: 0 })]}
  >
    <Sprite color={SHADE} opacity={210} with={[fill]} />
    <ScrollView name="film" horizontal vertical={false} with={[part(Mask), fill]}>
      <node
        name="content"
        size={[0, STRIP_HEIGHT]}
        with={[part(Layout, { type: 'row', resize: 'container', spacing: 6, padding: 10 })]}
      />
    </ScrollView>
  </node>
);
