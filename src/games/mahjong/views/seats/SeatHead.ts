import { Component, component, fields, frameAt, Label, Node, Sprite } from '#engine';
import { seatAmount } from '#framework/format/amounts';
import { HeadView } from '#games/common/views/head/index';
import { popOrHide } from '#games/common/views/popIn';

export const HEAD_WIDTH = 78;
const DESKTOP_HEAD = { width: 64, y: -5 };
const GAIN_COLOR = '#F9EA7B';
const DEBT_COLOR = '#69EFFF';

/** One player at the table, with the marks that come and go. */
@component('SeatHead_42092')
export class SeatHead extends fields(Component, {
  Head: HeadView,
  Name: Label,
  Sr: Label,
  Icon: Sprite,
  Button: Node,
  Bg: Node,
  PC_Bg: Node,
  Bank: Node,
  laoZhuang: Label,
  Online: Node,
  sprTrust: Node,
  ready: Node,
  light: Node,
}) {
  show(name: string, money: unknown): void {
    this.node.active = true;
    this.Name.text = name || '**';
    this.showMoney(money);
  }

  showMoney(money: unknown): void {
    const amount = Number(money) || 0;
    this.Sr.text = seatAmount(amount);
    this.Sr.color = amount < 0 ? DEBT_COLOR : GAIN_COLOR;
  }

  showScoreKind(address: string): void {
    this.Icon.frame = frameAt(address);
  }

  showReady(isReady: boolean): void {
    popOrHide(this.ready, isReady);
  }

  showTrust(isOn: boolean): void {
    popOrHide(this.sprTrust, isOn);
  }

  showBanker(isBanker: boolean, laoZhuang = 0): void {
    popOrHide(this.Bank, isBanker);
    this.laoZhuang.node.active = laoZhuang > 0;
    this.laoZhuang.text = `x${laoZhuang}`;
  }

  clear(): void {
    for (const node of [this.node, this.Bank, this.Online, this.ready, this.light, this.sprTrust])
      node.active = false;
    this.showMoney(0);
    this.Head.wear([]);
  }

  /** In the desktop shell a smaller head shares one plate with its texts. */
  switchPC(): void {
    this.PC_Bg.active = true;
    this.Bg.active = false;
    this.Button.scale = DESKTOP_HEAD.width / HEAD_WIDTH;
    this.Button.y = DESKTOP_HEAD.y;
  }
}
