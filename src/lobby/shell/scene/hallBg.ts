import { Component, component } from '#engine';
import { RenderUtil } from '#framework/screen/renderUtil';

/** The lobby's background. */
@component('hallBg')
export class hallBg extends Component {
  override start(): void {
    RenderUtil.grayAll(this.node);
  }
}

@component('hallBg_DVSK')
export class hallBg_DVSK extends hallBg {}
