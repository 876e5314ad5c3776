import { component, fields, Label, Node, PictureLabel, Skeleton, stopTweens, toLocal, tween } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { PARTNER_SEAT } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';
import { SeatView } from '../../seats/SeatView';
import { headSpots } from '../../spots';
import { signed } from '../endKinds';
import { Flag } from '../FlagMark';
import { resultMark } from '../flags';

/** From each seat's head to its score. */
const BESIDE_HEAD = [
  { x: 345, y: 0 },
  { x: -24, y: 80 },
  { x: 112, y: -84 },
  { x: 24, y: 80 },
];
/** Below the partner's head lies his open hand then. */
const BESIDE_PARTNER_IN_REPLAY = { x: 340, y: 0 };

const RISE = 46;

/** What a seat has won or lost. */
@activeUIEmit(true)
@component('PlayerScorePanel_42038')
export class PlayerScorePanel extends fields(SeatView, {
  rising: Node,
  playerScore: PictureLabel,
  aniScoreBg: Skeleton,
  txtBonus: Label,
  resultSpr: Flag,
}) {
  override hears() {
    return {
      showScore: this.mine((score: number) => this.showScore(score)),
      showResultSpr: this.mine((shown: boolean) =>
        this.resultSpr.show(shown ? resultMark(this.seat) : undefined),
      ),
      resetUI: (): void => this.resultSpr.show(),
    };
  }

  /** Follows the head, which follows the screen's edges. */
  override update(): void {
    const head = toLocal(this.node.parent as Node, headSpots.at(this.seat));
    const isAside = this.seat === PARTNER_SEAT && TableData.isFupanMode();
    const { x, y } = isAside ? BESIDE_PARTNER_IN_REPLAY : BESIDE_HEAD[this.seat];
    this.node.setPosition(head.x + x, head.y + y);
  }

  private showScore(score: number): void {
    this.update();
    this.playerScore.text = signed(score);
    this.txtBonus.text = this.bonusLine();
    if (score > 0) this.aniScoreBg.setAnimation(0, 'piaofen');
    stopTweens(this.rising);
    Object.assign(this.rising, { y: -RISE, scale: 0.6, opacity: 0 });
    tween(this.rising).to(0.4, { y: 0, scale: 1, opacity: 255 }, 'backOut').start();
  }

  private bonusLine(): string {
    const { nHeadBonus = [], nVipBonus = [] } = TableData.getExtraBonus() ?? {};
    const seat = TableData.localToSeatEx(this.seat);
    return Object.entries({ 头像框: nHeadBonus[seat], VIP: nVipBonus[seat] })
      .flatMap(([name, gold]) => (gold > 0 ? `${name}+${gold}` : []))
      .join('  ');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    playerScorePanel_42038: PlayerScorePanel;
  }
}
