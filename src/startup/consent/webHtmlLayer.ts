import { component, fields, Label, WebView } from '#engine';
import { Util } from '#framework/util';
import { Closable } from '#framework/views/closable';
import { titleWidth } from '#kit';

/** A page from the web under a title. */
@component('WebHtmlLayer')
export class WebHtmlLayer extends fields(Closable, { webNode: WebView, titleNode: Label }) {
  override onLoad(): void {
    Util.adpaterWechatNodeScale(this.node.getChildByPath('AniNode/bg'));
  }

  setData(title: string, address: string): void {
    console.log(`open web url=${address}`);
    this.titleNode.text = title;
    this.webNode.url = address;
    const plate = this.titleNode.node.parent!;
    plate.active = !!title;
    plate.width = titleWidth(title);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    webHtmlLayer: WebHtmlLayer;
  }
}
