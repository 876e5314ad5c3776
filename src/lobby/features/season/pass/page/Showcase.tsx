import { Component, calls, component, fields, Node, type NodeProps, RichText, Sprite } from '#engine';
import { Button } from '#kit';
import { showFace } from '#lobby/base/boxes/showFace';
import { moving } from '#lobby/base/offer/index';
import { passArt } from '../art';
import { rewardLook } from '../awards/faces';
import { RewardId } from '../records';
import type { Reward } from '../rewards';
import { showcaseText, stressed } from '../texts';
import type { RivEvivEdavBtnTouch } from './rivEvivEdavBtnTouch';

const LARGE_CARD_FACE = { picture: 'res/texture/rivEvivEdav/ks_bg_28' };
const BROWN = '#88541b';

/** One reward on a pedestal. */
@component('PassShowcase')
export class PassShowcase extends fields(Component, {
  Sprite_curIcon: Node,
  Label_name: RichText,
  levelPlate: Node,
  RichText_lv: RichText,
  Button_award: Node,
}) {
  /** With a level that is named in the place of the button. */
  show(reward?: Reward, level?: number): void {
    const look = reward?.propid === RewardId.cardFace ? LARGE_CARD_FACE : rewardLook(reward?.propid ?? 0);
    showFace(this.Sprite_curIcon, look);
    this.Label_name.text = reward ? showcaseText(reward) : '';
    this.RichText_lv.text = level ? `diz${stressed(level)}级奖励` : '';
    this.levelPlate.active = !!level;
    this.Button_award.active = !level;
  }
}

const Plate = ({ label, ...props }: NodeProps & { label: string }) => (
  <Sprite src={passArt('lane-plain')} size={[204, 52]} {...props}>
    <RichText name={label} fontSize={22} bold color={BROWN} overflow="shrink" size={[186, 36]} />
  </Sprite>
);

export const Showcase = (props: NodeProps) => (
  <Sprite src={passArt('pass-showcase')} component={PassShowcase} {...props}>
    <node at={[0, 52]}>
      <node name="Sprite_curIcon" size={[190, 190]} with={moving('float')} />
    </node>
    <Plate label="Label_name" at={[0, -122]} />
    <Plate name="levelPlate" label="RichText_lv" at={[0, -190]} active={false} />
    <Button
      name="Button_award"
      text="奖励一览"
      size={[180, 64]}
      on={calls<RivEvivEdavBtnTouch>('onBtnShowAward')}
      at={[0, -192]}
    />
  </Sprite>
);
