import { Component, component, fields, RichText } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { openFeature } from '#lobby/base/screens/openFeature';

/** Slides in from above with news of the grand prize match, and leads there. */
@component('topMatchTips')
export class TopMatchTips extends fields(Component, { richText: RichText }) {
  showMsg(text = '', seconds = 10): void {
    this.richText.text = text;
    this.unschedule();
    this.scheduleOnce(() => this.slideUp(), seconds);
  }

  onBtnSignUp(): void {
    this.unschedule();
    this.slideUp();
    openFeature('daJiangSai');
  }

  private slideUp(): void {
    pfbm.async().ui('topMatchTips').aniHide('slideUp');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    topMatchTips: TopMatchTips;
  }
}
