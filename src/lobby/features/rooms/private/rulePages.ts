import { component, fields, Node } from '#engine';
import { playClick } from '#lobby/base/data/soundConfig';
import { BoxRoomIndex } from './boxRoomIndex';
import { mahjongRules } from './mahjongRules';
import { type OptionColors, RulePage } from './rulePage';
import { shuangKouRules } from './shuangKouRules';

const green: OptionColors = { chosen: ['#FF6600', '#F7863B'], other: ['#1C7664', '#79B598'] };
const brown: OptionColors = { chosen: ['#FF4800', '#FF4800'], other: ['#8A4700', '#8A4700'] };

/** Without wild cards there is nothing that these two would count. */
const BOMB_RULES = 2;

@component('CreateBoxRoomSK')
export class CreateBoxRoomSK extends fields(RulePage, { tips: Node }) {
  protected get rules() {
    return shuangKouRules;
  }
  protected get colors() {
    return green;
  }

  onBtnShowTips(): void {
    playClick();
    this.tips.active = !this.tips.active;
  }

  protected override refresh(): void {
    const { options } = shuangKouRules.groups.laizi;
    const chosen = this.toggles('laizi').findIndex(({ isChecked }) => isChecked);
    const isOff = options[chosen]?.value === BoxRoomIndex.SK_Normal;
    for (const toggle of this.toggles('rule').slice(0, BOMB_RULES)) {
      toggle.interactable = !isOff;
      toggle.node.find('Disable')!.active = isOff;
      if (isOff) toggle.isChecked = false;
    }
    super.refresh();
  }
}

@component('CreateBoxRoomSK_commonSkin')
export class CreateBoxRoomSK_commonSkin extends CreateBoxRoomSK {
  protected override get colors() {
    return brown;
  }
}

@component('CreateBoxRoomTPMJ')
export class CreateBoxRoomTPMJ extends RulePage {
  protected get rules() {
    return mahjongRules;
  }
  protected get colors() {
    return green;
  }
  protected override joinKind(): number {
    return BoxRoomIndex.TPMJ_Naomal;
  }
}

@component('CreateBoxRoomTPMJ_commonSkin')
export class CreateBoxRoomTPMJ_commonSkin extends CreateBoxRoomTPMJ {
  protected override get colors() {
    return brown;
  }
  protected override joinKind(): number {
    return 0;
  }
}
