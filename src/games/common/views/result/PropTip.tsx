import {
  Button,
  Component,
  callHandler,
  calls,
  component,
  fields,
  type Layer,
  moves,
  type NodeProps,
  type Puppet,
  Skeleton,
  stopTweens,
  tween,
} from '#engine';
import { exactAmount } from '#framework/format/amounts';
import { colored } from '#framework/format/colored';
import { withTap } from '#kit';
import { DOUBLE_CARD, NO_LOSS_CARD } from '../../model/payCards';
import { Bubble, TIP_ORANGE, TipBubble, TipText } from './TipBubble';

/** The gold that a no-loss card has saved, or a double card has won on top. */
export interface PropUse {
  nUseNoPayProp: number;
  nUseDoublePayProp: number;
}

/** Which card has taken effect, and what its bubble says. */
export function propEffect(use?: PropUse): { card: 'ms' | 'fb'; text: string } | undefined {
  const { nUseNoPayProp: saved = 0, nUseDoublePayProp: extra = 0 } = use ?? {};
  if (saved > 0)
    return { card: 'ms', text: `免输已生效，免输 ${colored('#E052E7', exactAmount(saved))} 金币` };
  if (extra > 0)
    return { card: 'fb', text: `翻倍已生效，额外赢 ${colored(TIP_ORANGE, exactAmount(extra))} 金币` };
}

const card = (propId: number, move: Layer['move']): Layer[] => [
  { art: `hall:res/texture/public/Prop/img_prop_${propId}`, size: [60, 60], move },
];
const landing = (propId: number) => ({
  seconds: 0.5,
  events: { add: 80 },
  layers: card(propId, moves.stamp(3, 300)),
});
const resting = (propId: number) => ({ seconds: 2.4, layers: card(propId, moves.sway(6, 2400)) });

const puppet: Puppet = {
  animations: {
    ms1: landing(NO_LOSS_CARD),
    ms2: resting(NO_LOSS_CARD),
    fb1: landing(DOUBLE_CARD),
    fb2: resting(DOUBLE_CARD),
  },
};

/** The card that has changed a player's result, on his row. Only the own one explains itself. */
@component('propWinorLose')
export class propWinorLose extends fields(Component, {
  Sprite_win: Skeleton,
  Button_win: Button,
  Sprite_tips: Bubble,
}) {
  private text = '';

  /** Without a card that took effect, it hides. */
  setPropData(use: PropUse | undefined, isOwn = false): void {
    const effect = propEffect(use);
    this.showTips(false);
    this.node.active = !!effect;
    this.Button_win.interactable = false;
    if (!effect) return;
    const { Sprite_win: skeleton } = this;
    this.text = effect.text;
    skeleton.setAnimation(0, `${effect.card}1`);
    skeleton.setEventListener(isOwn ? () => this.explain() : null);
    skeleton.setCompleteListener(() => {
      skeleton.setCompleteListener(null);
      skeleton.setAnimation(0, `${effect.card}2`, true);
    });
  }

  showTips(isShown: boolean): void {
    const { node } = this.Sprite_tips;
    stopTweens(node);
    node.opacity = 255;
    if (isShown) this.Sprite_tips.show(<TipText text={this.text} />);
    else node.active = false;
  }

  onBtnShow(): void {
    const opens = !this.Sprite_tips.node.active;
    this.showTips(opens);
    if (opens) callHandler(this.node, calls<{ showTipsLayer(): void }>('showTipsLayer'));
  }

  private explain(): void {
    this.Button_win.interactable = true;
    this.showTips(true);
    tween(this.Sprite_tips.node)
      .set({ opacity: 0 })
      .to(0.3, { opacity: 255 })
      .delay(1.5)
      .call(() => this.showTips(false))
      .start();
  }
}

/** Bind it as `propWinorLose`. When a tap opens its bubble it calls the view's `showTipsLayer`, to catch the next tap. */
export const PropTip = (props: NodeProps) => (
  <node name="propTip" active={false} {...props} component={propWinorLose}>
    <Skeleton name="Sprite_win" puppet={puppet} size={[60, 60]} />
    <node size={[64, 64]} {...withTap({ on: calls<propWinorLose>('onBtnShow') }, { name: 'Button_win' })} />
    <TipBubble name="Sprite_tips" at={[0, 28]} />
  </node>
);
