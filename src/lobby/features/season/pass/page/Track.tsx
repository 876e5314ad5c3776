import {
  Component,
  component,
  fields,
  Label,
  Mask,
  Node,
  type NodeProps,
  part,
  ScrollView,
  Sprite,
} from '#engine';
import { RepeatScrollView } from '#framework/lists/repeatScrollView';
import { Text } from '#kit';
import { NIGHT, passArt } from '../art';
import { rivEvivEdavAwardItem } from '../awards/rivEvivEdavAwardItem';
import { Slot } from '../awards/Slot';
import { type LevelAwards, type PassPage, TOP_LEVEL } from '../records';
import { premiumOf } from '../rewards';
import { rivEvivEdavData } from '../rivEvivEdavData';
import { firstSlotAt, milestoneAfter, milestoneAt } from './milestone';

const PITCH = 129;
const HEIGHT = 380;

/** The rewards of one level, below each other. */
@component('PassLevel')
class PassLevel extends fields(Component, {
  award_Item: rivEvivEdavAwardItem,
  award_ItemEx1: rivEvivEdavAwardItem,
  award_ItemEx2: rivEvivEdavAwardItem,
}) {
  show(level: LevelAwards = {}): void {
    const [first, second] = premiumOf(level).map(reward => ({ ...level.premium, ...reward }));
    this.award_Item.initData(level.base);
    this.award_ItemEx1.initData(first, true);
    this.award_ItemEx2.initData(second, true);
  }
}

/** A level's number on the cord, which is golden as far as the player has come. */
@component('PassKnot')
class PassKnot extends fields(Component, { cordIn: Node, cordOut: Node, knotOn: Node, Label_day: Label }) {
  show(level: number, reached: number): void {
    this.cordIn.active = this.knotOn.active = level <= reached;
    this.cordOut.active = level < reached;
    this.Label_day.text = String(level);
    this.Label_day.color = level <= reached ? '#6A3308' : '#FFFFFF';
  }
}

/** The levels side by side, with a milestone pinned at their right. */
@component('PassTrack')
export class PassTrack extends fields(Component, {
  ZW_RepeatScrollView: RepeatScrollView,
  award_right: PassLevel,
  Label_milestone: Label,
}) {
  /** How many levels have gone past the left edge. */
  private slot = 0;

  override onLoad(): void {
    this.ZW_RepeatScrollView.node.on('scrolling', this.onScrolling, this);
  }

  private get view(): ScrollView {
    return this.ZW_RepeatScrollView.getComponent(ScrollView)!;
  }

  rebuild({ awards, user_lv }: PassPage): void {
    const levels = Array.from({ length: TOP_LEVEL }, (_, i) => i + 1);
    this.ZW_RepeatScrollView.show(levels, (level, item) => {
      item.getComponent(PassLevel)!.show(awards[level]);
      item.getComponent(PassKnot)!.show(level, user_lv);
    });
  }

  jumpTo(level: number): void {
    const first = firstSlotAt(level);
    this.view.stopAutoScroll();
    this.ZW_RepeatScrollView.jumpToIndex(first);
    this.onScrolling();
    this.updateDayAward(milestoneAt(first));
  }

  /** Pins a milestone, which is the last level where there is none of that number. */
  updateDayAward(wanted: number): void {
    const level = wanted < 0 || wanted > TOP_LEVEL ? TOP_LEVEL : wanted;
    this.Label_milestone.text = `${level}级`;
    this.award_right.show(rivEvivEdavData.getActivePageData().awards[level]);
  }

  private onScrolling(): void {
    const { x } = this.view.getScrollOffset();
    if (x > 0) return;
    const slot = Math.floor(Math.abs(x) / PITCH);
    const milestone = milestoneAfter(this.slot, slot);
    this.slot = slot;
    if (milestone) this.updateDayAward(milestone);
  }
}

const slots = () => [
  <Slot name="award_Item" scale={0.92} at={[0, 77]} active={false} />,
  <Slot name="award_ItemEx1" scale={0.92} at={[0, -36]} active={false} />,
  <Slot name="award_ItemEx2" scale={0.92} at={[0, -130]} active={false} />,
];

const Column = () => (
  <node name="award_day_item" component={[PassLevel, PassKnot]} size={[PITCH, HEIGHT]}>
    <node at={[0, 158]}>
      <Sprite color="#123C40" size={[PITCH, 16]} />
      <Sprite name="cordIn" color="#FFC94D" size={[PITCH / 2, 10]} anchor={[1, 0.5]} />
      <Sprite name="cordOut" color="#FFC94D" size={[PITCH / 2, 10]} anchor={[0, 0.5]} />
      <Sprite src={passArt('level-knot-off')} />
      <Sprite name="knotOn" src={passArt('level-knot-on')} />
      <Text name="Label_day" bold fontSize={24} />
    </node>
    {slots()}
  </node>
);

export const Track = (props: NodeProps) => (
  <node component={PassTrack} {...props}>
    <Sprite src={passArt('lane-plain')} size={[880, 106]} at={[-47, 0]}>
      <Sprite src={passArt('crest-plain')} scale={0.55} at={[-372, 14]} />
      <Text style="strong" fontSize={22} color="#24508F" text="免费" at={[-372, -32]} />
    </Sprite>
    <Sprite src={passArt('lane-gold')} size={[880, 202]} at={[-47, -160]}>
      <Sprite src={passArt('crest-gold')} scale={0.72} at={[-372, 26]} />
      <Text style="gold" fontSize={26} text="典藏" at={[-372, -44]} />
    </Sprite>
    <ScrollView
      name="ZW_RepeatScrollView"
      component={RepeatScrollView}
      binds={{
        scrollView: 'ZW_RepeatScrollView',
        maskNode: 'ZW_RepeatScrollView',
        viewContent: 'content',
        itemPrefab: 'award_day_item',
      }}
      horizontal
      vertical={false}
      size={[640, HEIGHT]}
      at={[-47, -77]}
      with={[part(Mask)]}
    >
      <node name="content" size={[640, HEIGHT]}>
        <Column />
      </node>
    </ScrollView>
    <Sprite
      name="award_right"
      component={PassLevel}
      src={passArt('panel-night')}
      size={[124, 368]}
      at={[335, -77]}
    >
      <Text name="Label_milestone" style="title" outline={NIGHT} fontSize={26} at={[0, 156]} />
      {slots()}
    </Sprite>
  </node>
);
