import {
  Component,
  component,
  fields,
  instantiate,
  Label,
  Node,
  type Point,
  Sprite,
  type Toggle,
} from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { UserData } from '#session/userData';
import { PublicConfig } from '../data/publicConfig';
import { playClick } from '../data/soundConfig';
import type { Callback } from './messageBoxLayer';

const { BLUE, GREEN, YELLOW } = PublicConfig.COLOR_TYPE;

interface BoxSize {
  width: number;
  height: number;
  /** By how much a long text is narrower than the box. */
  offWidth?: number;
}

export interface SpecialOptions {
  leftCall?: Callback;
  rightCall?: Callback;
  /** The player closes the box without an answer. */
  closeCall?: Callback;
  /** Colours from `COLOR_TYPE`, which tell the buttons apart. Without the left one there are no buttons. */
  leftType?: number;
  rightType?: number;
  leftTxt?: string;
  rightTxt?: string;
  scrollSize?: BoxSize;
  /** Name of a title picture. */
  titleName?: string | null;
  noMask?: boolean;
  noClose?: boolean;
  /** The key under which the device keeps, for this player, whether the tick box is ticked. */
  checkBox?: string;
  checkBoxTxt?: string;
  /** For a long text that is scrolled, without buttons. */
  scrollText?: boolean;
}

/** Where an edition keeps its title pictures, and where its box has title and close button. */
export interface BoxArt {
  bundle: string;
  folder: string;
  title: string;
  titleAt: Point;
  closeAt: Point;
}

const PLAIN: BoxSize = { width: 615, height: 389, offWidth: 75 };

/** A box with up to two coloured buttons, or with a long text. It is made anew each time. */
@activeUIEmit
@component('MessageBoxSpecial')
export class MessageBoxSpecial extends fields(Component, {
  picTitle: Sprite,
  nodeBg: Node,
  btnBlue: Node,
  btnYellow: Node,
  btnGreen: Node,
  btnClose: Node,
  sprMask: Node,
  txtContent: Label,
  checkBox: Node,
  txtCheckBox: Label,
  nodeBtn: Node,
  nodeTextLabel: Node,
  nodeTextScrollView: Node,
  nodeScrollText: Label,
}) {
  static readonly art: BoxArt = {
    bundle: 'hall',
    folder: 'res/texture/public/common',
    title: 'img_tips_title',
    titleAt: { x: 0, y: 178 },
    closeAt: { x: 261, y: 155 },
  };

  leftCallback: Callback = null;
  rightCallback: Callback = null;
  closeCallback: Callback = null;
  leftType: number = YELLOW;
  rightType?: number = GREEN;
  /** The key of the tick box. */
  checkTxt = '';
  /** How often the box has been filled. */
  fills = 0;

  setContent(text = '', options?: SpecialOptions | null): void {
    this.fills++;
    this.txtContent.text = text;
    if (!options) return this.resize(PLAIN);
    const { scrollSize, scrollText = false, checkBox } = options;
    this.leftCallback = options.leftCall;
    this.rightCallback = options.rightCall;
    this.closeCallback = options.closeCall;
    this.resize(scrollSize ?? PLAIN);
    this.showTitle(options);
    this.sprMask.active = !options.noMask;
    this.btnClose.active = !options.noClose;
    this.checkBox.active = checkBox !== undefined;
    this.checkTxt = checkBox ?? '';
    this.txtCheckBox.text = options.checkBoxTxt ?? '';
    this.nodeTextScrollView.active = scrollText;
    this.nodeTextLabel.active = this.nodeBtn.active = !scrollText;
    this.nodeScrollText.text = text;
    if (options.leftType) this.showButtons(options.leftType, options);
  }

  onCheckBoxCB({ isChecked }: Toggle): void {
    Util.saveLocalDataByNumid(UserData.numid, this.checkTxt, isChecked);
  }

  onBtnColor(_touch: unknown, color: number): void {
    if (color === this.leftType) this.answer(this.leftCallback);
    else this.answer(color === this.rightType ? this.rightCallback : null);
  }

  onBtnClose(): void {
    this.answer(this.closeCallback);
  }

  private resize({ width, height, offWidth }: BoxSize): void {
    this.nodeBg.setSize(width, height);
    this.nodeScrollText.node.width = width - (offWidth || 60);
  }

  private showTitle({ scrollSize, titleName }: SpecialOptions): void {
    const { bundle, closeAt, folder, title, titleAt } = (this.constructor as typeof MessageBoxSpecial).art;
    if (!scrollSize) {
      this.btnClose.setPosition(closeAt.x, closeAt.y);
      this.picTitle.node.setPosition(titleAt.x, titleAt.y);
    }
    const name = titleName || (scrollSize ? null : title);
    if (name) Util.loadRemoteImage(this.picTitle, `${folder}/${name}`, bundle, true);
  }

  private showButtons(leftType: number, { leftTxt = '', rightTxt = '', rightType }: SpecialOptions): void {
    this.nodeBtn.destroyAllChildren();
    this.leftType = leftType;
    this.rightType = rightType;
    this.addButton(leftType, leftTxt);
    this.addButton(rightType, rightTxt);
  }

  private addButton(color: number | undefined, text: string): void {
    const template = { [YELLOW]: this.btnYellow, [GREEN]: this.btnGreen, [BLUE]: this.btnBlue }[color ?? 0];
    if (!template) return;
    const button = instantiate(template);
    button.getComponentInChildren(Label)!.text = text;
    button.active = true;
    this.nodeBtn.addChild(button);
  }

  private answer(callback: Callback): void {
    playClick();
    const { fills } = this;
    callback?.();
    // The callback may have opened this box again with another question, which is in it on the next turn.
    queueMicrotask(() => {
      if (fills === this.fills) pfbm.async().closeNode(this.node);
    });
  }
}

/** The box of the editions with a skin. */
@component('MessageBoxSpecial_commonSkin')
export class MessageBoxSpecial_commonSkin extends MessageBoxSpecial {
  static override readonly art: BoxArt = {
    bundle: 'commonSkin',
    folder: 'res/texture/public/Common',
    title: 'text_bt_tishi',
    titleAt: { x: 5, y: 163 },
    closeAt: { x: 280, y: 156 },
  };
}

declare module '#framework/uibus/views' {
  interface Views {
    messageBoxSpecial: MessageBoxSpecial;
  }
}
