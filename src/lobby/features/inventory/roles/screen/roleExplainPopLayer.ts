import { Component, component } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { playClick } from '#lobby/base/data/soundConfig';

@component('roleExplainPopLayer')
export class roleExplainPopLayer extends Component {
  onBtnClose(): void {
    playClick();
    pfbm.async().ui('roleExplainPopLayer').hide();
  }
}
