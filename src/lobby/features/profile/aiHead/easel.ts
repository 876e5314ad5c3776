import { Button, Component, component, fields, Label, Node, RichText, Skeleton, Sprite } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { GlowingBar } from './glowingBar';

/** The steps from a photo to a head. Before the service has told where the player stands, there is none. */
export const Step = { none: 0, start: 1, upload: 2, liveing: 3, chooseImg: 4, review: 5 } as const;

/** A picture that is hidden until it has come, so that the one before is never taken for it. */
function showPicture(sprite: Sprite, address?: string): void {
  if (sprite.node.tags.address === address) return;
  sprite.node.tags.address = address;
  sprite.node.opacity = 0;
  loadRemoteImage(sprite, address, 'hall', false, null, false, () => {
    if (sprite.node.tags.address === address) sprite.node.opacity = 255;
  });
}

/** The chosen one of some cards is lit, and takes no tap. */
function markChosen(cards: Button[], chosen: number): void {
  for (const [i, card] of cards.entries()) {
    card.interactable = i !== chosen;
    card.node.find('chosen')!.active = i === chosen;
  }
}

/** All that the portrait screen shows; `aiHead` says what. */
@component('PortraitEasel')
export class Easel extends fields(Component, {
  ZW_Style_List: [Button],
  ZW_Upload_Img: Button,
  photo: Sprite,
  ZW_Text_CanReload_Img: Node,
  ZW_Ai_Img: Sprite,
  ZW_AiHead_ChildBtn: Node,
  result: [Button],
  ZW_Live_Speed: GlowingBar,
  ZW_Live_Img_Ani: Node,
  ZW_AiHead_Robot: Skeleton,
  ZW_Btn_Sure_Live: Button,
  ZW_Btn_Sure_Use: Button,
  ZW_Today_LastTip: RichText,
}) {
  showStep(step: number | null): void {
    const isDrawing = step === Step.liveing;
    const isUnderReview = step === Step.review;
    const hasResults = step === Step.chooseImg || isUnderReview;
    this.ZW_Upload_Img.interactable = !isDrawing && !isUnderReview;
    this.ZW_Text_CanReload_Img.active = step === Step.upload || step === Step.chooseImg;
    this.ZW_AiHead_ChildBtn.active = step === Step.chooseImg;
    this.ZW_Live_Img_Ani.active = isDrawing;
    this.ZW_Live_Speed.node.active = isDrawing || hasResults;
    this.ZW_AiHead_Robot.setAnimation(0, isDrawing ? 'animation2' : 'animation1', true);
    showButton(this.ZW_Btn_Sure_Live, !hasResults, isDrawing, isDrawing ? '生成中...' : '生成头像');
    showButton(this.ZW_Btn_Sure_Use, hasResults, isUnderReview, isUnderReview ? '审核中...' : '使用头像');
    if (hasResults) this.ZW_Live_Speed.show(100);
    else showPicture(this.ZW_Ai_Img);
  }

  showStyle(position: number): void {
    markChosen(this.ZW_Style_List, position);
  }

  showPhoto(address?: string): void {
    showPicture(this.photo, address);
  }

  showResults(addresses: readonly string[], chosen: number): void {
    markChosen(this.result, chosen);
    showPicture(this.ZW_Ai_Img, addresses[chosen]);
    for (const [i, { node }] of this.result.entries()) {
      node.active = i < addresses.length;
      showPicture(node.find('picture')!.getComponent(Sprite)!, addresses[i]);
    }
  }

  showAttempts(left: number): void {
    this.ZW_Today_LastTip.text = `今日剩余生成次数<color=#B52E25><b> ${left} </b></color>次`;
  }
}

function showButton(button: Button, isShown: boolean, isBusy: boolean, caption: string): void {
  button.node.active = isShown;
  button.interactable = !isBusy;
  button.node.getComponentInChildren(Label)!.text = caption;
}
