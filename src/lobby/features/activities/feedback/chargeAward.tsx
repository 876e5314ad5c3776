import { Component, component, fields, Label, Node, Sprite, Button as Tap } from '#engine';
import { Closable } from '#framework/views/closable';
import { Column, Piece, refill, Text } from '#kit';
import { AwardChip, fillBar } from '#lobby/base/tasks/index';
import { chargeFill, isClaimable, isClaimed, shownAwards } from './lineRules';
import type { LineItem, LineRecord } from './lines';

const ROOM_FOR = 5;
const DIMMED = 150;
const TIER: [number, number] = [168, 292];
export const TIER_GAP = 12;
/** The width of all tiers, and of the bar below them, which goes on after the last one's knob. */
export const TIERS = ROOM_FOR * (TIER[0] + TIER_GAP) - TIER_GAP;
const LAST_KNOB = 1 - TIER[0] / 2 / TIERS;

const Tier = ({ tier, isReached }: { tier: LineItem; isReached: boolean }) => (
  <node name="tier" size={TIER}>
    <Piece art={isReached ? 'cell-on' : 'cell'} size={TIER} opacity={isReached ? 255 : DIMMED}>
      <Column spacing={20} at={[0, 32]}>
        {shownAwards(tier).map(award => (
          <AwardChip award={award} scale={1.15} />
        ))}
      </Column>
      <Text name="price" style="heading" text={`${tier.key}元`} at={[0, -112]} />
    </Piece>
    <Sprite
      src={`hall:res/texture/cards/milestone-${isReached ? 'on' : 'off'}`}
      scale={isReached ? 1 : 0.86}
      at={[0, -182]}
    />
  </node>
);

/** The tiers of what a player has paid. */
@component('chargeAward')
export class ChargeAward extends fields(Component, {
  tiers: Node,
  bar: Node,
  total: Label,
  btnTier: Tap,
  hadTier: Node,
}) {
  updateChargeAwardInfo({ awardList, chargeTotal }: LineRecord): void {
    refill(
      this.tiers,
      awardList.map(tier => <Tier tier={tier} isReached={tier.key <= chargeTotal} />),
    );
    this.tiers.scale = Math.min(1, ROOM_FOR / awardList.length);
    const prices = awardList.map(({ key }) => key);
    const isBeyond = chargeTotal > Math.max(...prices);
    fillBar(this.bar, isBeyond ? 1 : LAST_KNOB * chargeFill(prices, chargeTotal));
    this.total.text = `当前累计充值：${chargeTotal}元`;
    // The lowest tier speaks for all.
    const first = awardList.slice(0, 1);
    this.hadTier.active = first.some(isClaimed);
    this.btnTier.node.active = !this.hadTier.active;
    this.btnTier.interactable = first.some(isClaimable);
  }
}

/** Only one tier can be had, so the player is asked first. */
@component('ChooseChargeAward')
export class ChooseChargeAward extends fields(Closable, { reached: Label, offered: Node }) {
  showScene(tier: LineItem, chargeTotal: number): void {
    this.node.active = true;
    this.reached.text = `您已达成累计充值:${chargeTotal}元`;
    refill(
      this.offered,
      shownAwards(tier).map(award => <AwardChip award={award} />),
    );
  }
}
