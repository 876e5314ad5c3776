import { Component, component, fields, Label, Node, Button as Tap } from '#engine';
import { Closable } from '#framework/views/closable';
import { Column, Piece, refill, Text } from '#kit';
import { AwardChip, fillBar } from '#lobby/base/tasks/index';
import { chargeFill, isClaimable, isClaimed, shownAwards } from './lineRules';
import type { LineItem, LineRecord } from './lines';

const ROOM_FOR = 5;
const DIMMED = 150;

const Tier = ({ tier, isReached }: { tier: LineItem; isReached: boolean }) => (
  <Piece
    art={isReached ? 'cell-on' : 'cell'}
    name="tier"
    size={[168, 232]}
    opacity={isReached ? 255 : DIMMED}
  >
    <Column spacing={4} at={[0, 24]}>
      {shownAwards(tier).map(award => (
        <AwardChip award={award} />
      ))}
    </Column>
    <Text name="price" style="heading" fontSize={30} text={`${tier.key}元`} at={[0, -86]} />
  </Piece>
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
    fillBar(
      this.bar,
      chargeFill(
        awardList.map(({ key }) => key),
        chargeTotal,
      ),
    );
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
