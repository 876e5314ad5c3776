import { component, fields, Label, Node, ScrollView } from '#engine';
import { Closable } from '#framework/views/closable';

/** The agreements that come with the client, one at a time. */
@component('ClauseLayer')
export class ClauseLayer extends fields(Closable, {
  privacyLayer: Node,
  protocolLayer: Node,
  thirdListLayer: Node,
  loginListLayer: Node,
  privacyScrollView: ScrollView,
  protocolScrollView: ScrollView,
  thirdListScrollView: ScrollView,
  loginListScrollView: ScrollView,
  titleNode: Label,
}) {
  /** Shows a page, one of `ClausePage`, from its beginning. */
  setData(page: number): void {
    const pages: [Node, ScrollView][] = [
      [this.privacyLayer, this.privacyScrollView],
      [this.protocolLayer, this.protocolScrollView],
      [this.thirdListLayer, this.thirdListScrollView],
      [this.loginListLayer, this.loginListScrollView],
    ];
    for (const [layer] of pages) layer.active = false;
    const shown = pages[page - 1];
    if (!shown) return;
    shown[0].active = true;
    shown[1].scrollToTop();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    clauseLayer: ClauseLayer;
  }
}
