import { calls, type Node, Sprite } from '#engine';
import { offerAmount } from '#framework/format/amounts';
import { Badge, Piece, Text, withTap } from '#kit';
import { Fitted, moving } from '#lobby/base/offer/index';
import { awardPicture, cardArt } from '../awardLook';
import { AwardStatus, type Milestone } from '../cardPage';
import { CardTypeString, type TableKey } from '../monthConfig';
import type { MonthCardAward } from './monthCardAward';
import { progressAt } from './progress';

/** From the start of the bar to its last stop. */
export const TRACK = 580;

function Stone({ milestone, x }: { milestone: Milestone; x: number }) {
  const {
    day,
    award: { type, count },
    status,
  } = milestone;
  const isDue = status === AwardStatus.due;
  const isClaimed = status === AwardStatus.claimed;
  const amount = type === 'head' ? CardTypeString.head : offerAmount(count) + CardTypeString[type];
  const cell = { name: `Node_award${day}`, opacity: isClaimed ? 130 : 255 };
  return (
    <node at={[x, 0]}>
      <node at={[0, 92]} with={isDue ? moving('pulse') : []}>
        <Piece
          art={isDue ? 'cell-on' : 'cell'}
          size={[92, 68]}
          {...(isDue
            ? withTap({ on: calls<MonthCardAward>('onBtnGetAwardAccumulated'), data: milestone }, cell)
            : cell)}
        >
          <Fitted picture={awardPicture(type, count)} size={[78, 56]} />
          <Text style="amount" fontSize={20} text={amount} size={[92, 28]} at={[0, -50]} />
          {isDue ? <Badge text="可领取" at={[0, 34]} /> : null}
        </Piece>
      </node>
      <Sprite src={cardArt(isClaimed || isDue ? 'milestone-on' : 'milestone-off')} scale={0.86} />
      <Text style="quiet" fontSize={20} text={`${day}日奖励`} at={[0, -40]} />
    </node>
  );
}

/** Stands each reward where the bar reaches it. */
export function showMilestones(place: Node, card: TableKey, milestones: readonly Milestone[]): void {
  place.destroyAllChildren();
  for (const milestone of milestones) {
    const x = (progressAt(card, milestone.day) - 0.5) * TRACK;
    place.addChild((<Stone milestone={milestone} x={x} />).build());
  }
}
