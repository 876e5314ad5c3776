import { Component, component, Edges } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';

/** The card counter has to stay readable. */
export const BESIDE_COUNTER = { horizontalCenter: 128, top: 96 };
/** A big win is announced just as its result comes up, and must not cover the result's title. */
const BESIDE_TITLE = { horizontalCenter: -224, top: 10 };

/** Where the lobby's marquee runs at the table. */
@activeUIEmit
@component('MarqueePlace_42038')
export class MarqueePlace extends Component {
  override hears() {
    return {
      resultShown: (isShown: boolean): void => {
        Object.assign(this.getComponent(Edges) as Edges, isShown ? BESIDE_TITLE : BESIDE_COUNTER);
      },
    };
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    marqueePlace_42038: MarqueePlace;
  }
}
