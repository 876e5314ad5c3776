import {
  Component,
  component,
  engineEvents,
  fields,
  Label,
  Node,
  Skeleton,
  stopTweens,
  toLocal,
  tween,
} from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { popIn } from '#games/common/views/popIn';
import { type Throw, throwProp } from '#games/common/views/throw/throwProp';
import { tell } from '../../model/bus';
import { LEFT_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { headSpots, playSpots } from '../spots';

const REVEAL_SECONDS = 1.5;

const nameAt = (serverSeat: number): string => TableData.getPlayerBySeat(serverSeat)?.shortName ?? '';

const showMultiplier = (): void => tell('tableLayer', 'gameMut');

/** The table's short announcements, and the props that fly across it. */
@activeUIEmit
@component('AniLayer_42038')
export class AniLayer extends fields(Component, {
  payAniNode: Skeleton,
  payLine: Node,
  payTxt: Label,
  swapSeatNode: Node,
  swapSeat1: Label,
  heContent: Node,
  swapSeat2: Label,
  swapContent: Label,
  propShowNode: Node,
  mixCardsAniNode: Skeleton,
  mixSeatContent: Label,
  doubleBombTxt: Label,
}) {
  override hears() {
    return {
      playPayAni: (shown: boolean): void => this.showFee(shown),
      playOpenCardSeat: (): void => this.showHolders(),
      playPropAni: (from: number, to: number, prop: Throw): void => this.showThrow(from, to, prop),
      playMixCardsAni: (then: () => void): void => this.showCut(then),
      playDoubleBombAni: (seat: number, multiplier: number): void => this.showDoubling(seat, multiplier),
    };
  }

  override onEnable(): void {
    engineEvents.on('show', this.endThrows, this);
  }

  override onDisable(): void {
    engineEvents.off('show', this.endThrows, this);
  }

  /** What was thrown while the page was hidden would all fly at once. */
  private endThrows(): void {
    this.propShowNode.destroyAllChildren();
  }

  private showFee(shown: boolean): void {
    const { payAniNode, payLine } = this;
    const fee = shown ? TableData.getGameZhang().servicePay : 0;
    payLine.active = false;
    payAniNode.node.active = fee > 0;
    if (!payAniNode.node.active) return;
    this.payTxt.text = `${fee}金币`;
    payAniNode.setAnimation(0, 'duijufei');
    payAniNode.setEventListener((_, { name }) => {
      if (name === 'add_img0') popIn(payLine);
      else payLine.active = false;
    });
    payAniNode.setCompleteListener(() => this.showFee(false));
  }

  /** Who has drawn the two shown cards. */
  private showHolders(): void {
    const { firstSeat, secondSeat } = TableData.getOpenCardSeat();
    if (firstSeat < 0 || secondSeat < 0) return;
    const areTwo = firstSeat !== secondSeat;
    this.swapSeat1.text = nameAt(firstSeat);
    this.swapSeat2.text = nameAt(secondSeat);
    this.heContent.active = this.swapSeat2.node.active = areTwo;
    this.swapContent.text = areTwo ? '抓到亮牌,即将成为对家' : '抓到两张亮牌,对家不变';
    const notice = this.swapSeatNode;
    stopTweens(notice);
    Object.assign(notice, { active: true, opacity: 0 });
    tween(notice)
      .to(0.15, { opacity: 255 })
      .delay(REVEAL_SECONDS - 0.3)
      .to(0.15, { opacity: 0 })
      .call(() => (notice.active = false))
      .start();
  }

  private showThrow(from: number, to: number, prop: Throw): void {
    if (!TableData.getPropById(prop.propId)) return;
    const [start, end] = [from, to].map(seat => headSpots.at(seat));
    throwProp(this.propShowNode, prop, start, end, charm =>
      tell('playerInfo', 'showTxtCharm', to, true, charm),
    );
  }

  private showCut(then: () => void): void {
    const cutter = nameAt(TableData.getMixCardsSeat());
    if (!cutter) return then();
    const scene = this.mixCardsAniNode;
    this.mixSeatContent.text = `玩家${cutter}切牌`;
    scene.node.active = true;
    scene.setAnimation(0, 'animation');
    scene.setCompleteListener(() => {
      scene.node.active = false;
      then();
    });
  }

  /** The table's multiplier changes only when this one has flown. */
  private showDoubling(seat: number, multiplier: number): void {
    if (multiplier <= 0) return showMultiplier();
    const { node } = this.doubleBombTxt;
    const { x, y } = toLocal(this.node, playSpots.at(seat));
    const aside = seat === LEFT_SEAT ? (5 * this.node.width) / 1334 : 0;
    stopTweens(node);
    this.doubleBombTxt.text = `翻倍x${multiplier}`;
    Object.assign(node, {
      active: false,
      opacity: 255,
      scale: 2,
      x: x - aside,
      y: y + (70 * this.node.height) / 750,
    });
    tween(node)
      .delay(0.2)
      .call(() => (node.active = true))
      .to(0.1, { scale: 0.66 })
      .to(0.13, { scale: 1 })
      .delay(0.17)
      .parallel(tween(node).by(0.7, { y: 40 }), tween(node).delay(0.4).to(0.3, { opacity: 0 }))
      .call(() => {
        node.active = false;
        showMultiplier();
      })
      .start();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    aniLayer_42038: AniLayer;
  }
}
