import { component, fields, Node, Skeleton, tween } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { baseUI } from '#framework/views/baseUI';

const HAND_AFTER = 0.5;

/** Tells the player that mail is waiting. */
@component('autoPopMail')
export class autoPopMail extends fields(baseUI, { ZW_Pop_Ani: Skeleton, ZW_Hand: Node }) {
  override onEnable(): void {
    super.onEnable();
    const { ZW_Pop_Ani: envelope, ZW_Hand: hand } = this;
    envelope.setAnimation(0, 'animation1');
    this.scheduleOnce(() => {
      envelope.setAnimation(0, 'animation2', true);
      hand.active = true;
      tween(hand).by(0.4, { y: 16 }, 'sineInOut').by(0.4, { y: -16 }, 'sineInOut').repeat().start();
    }, HAND_AFTER);
  }

  openMail(): void {
    pfbm.async().ui('Mail').show().autoTop();
    this.onBtnClose();
  }
}
