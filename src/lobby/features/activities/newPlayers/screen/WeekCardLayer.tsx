/*
 * Shows the free and the paid week card side by side, and handles their claims and the purchase
 * that activates the paid one. `updateWeekCardInfo` rebuilds both from the welfare record, and a
 * card missing there leaves its side empty. `LOOKS` holds what differs between the two kinds,
 * including the handler for a claim, while `Action` picks the button from the sale state and the
 * card's status. The goods for the purchase are asked for once, when the layer loads.
 */
import { Component, calls, component, fields, Node, type NodeProps, Sprite } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { Button, refill, Text } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { moving, shopArt } from '#lobby/base/offer/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { Activation } from '../activation';
import { newPlayerArt } from '../art';
import { newPlayerAwardController } from '../newPlayerAwardController';
import { amountOf, CardType, Status, type WeekCard, type Welfare } from '../welfare';
import { claiming, reportStep } from './claims';

/**
 * The class is used here only as a type, with its methods given by name, so the table can stand
 * above it.
 */
const LOOKS = {
  free: {
    title: '免费周卡',
    art: 'card-week',
    heap: 'gold-2',
    ink: '#0B3B36',
    on: calls<WeekCardLayer>('onBtnGetFreeAward'),
    x: -232,
  },
  paid: {
    title: '超值周卡',
    art: 'card-paid',
    heap: 'gold-5',
    ink: '#6A1410',
    on: calls<WeekCardLayer>('onBtnGetChargeAward'),
    x: 232,
  },
};

interface Props {
  kind: keyof typeof LOOKS;
  card: WeekCard;
  days: string;
  isForSale?: boolean;
}

function Action({ kind, card: { status }, isForSale }: Omit<Props, 'days'>) {
  const button: NodeProps = { name: `${kind}Button`, size: [290, 80] };
  // The sale comes before the status: until the card is bought, its button offers the purchase
  // whatever `status` says.
  if (isForSale)
    return <Button {...button} kind="gold" text="仅1元 激活" on={calls<WeekCardLayer>('onBtnActivate')} />;
  if (status === Status.canGet) return <Button {...button} text="领取" on={LOOKS[kind].on} />;
  // Both a card that is over and a locked one end up with the second text.
  return <Button {...button} text={status === Status.hadGet ? '已领取' : '已结束'} interactable={false} />;
}

function Card({ days, ...props }: Props) {
  const { title, art, heap, ink, x } = LOOKS[props.kind];
  // The anchor lies on the left edge, so lines of different length all begin at the same x.
  const words = { style: 'scene', outline: ink, anchor: [0, 0.5] as [number, number] } as const;
  return (
    <node at={[x, 0]}>
      <Sprite src={newPlayerArt(art)} at={[0, 112]}>
        <Text {...words} fontSize={44} text={title} at={[-184, 80]} />
        <Text
          {...words}
          fontSize={26}
          color="#FFE49A"
          text={`每天可领${amountOf('gold', props.card.award) ?? 0}金币`}
          at={[-184, -18]}
        />
        <Text {...words} text={days} at={[-184, -70]} />
      </Sprite>
      <Sprite src={shopArt(heap)} scale={0.74} at={[0, -106]} />
      <node at={[0, -232]} with={props.isForSale ? moving('pulse') : []}>
        <Action {...props} />
      </node>
    </node>
  );
}

/** A card that pays every day for free, and one that pays more for a yuan. */
@component('WeekCardLayer')
export class WeekCardLayer extends fields(Component, { cards: Node }) {
  private readonly activation = new Activation(this);

  override onLoad(): void {
    this.activation.askForGoods();
  }

  updateWeekCardInfo({ isBuyCard, pageCard: { freeCard, buyCard } }: Welfare): void {
    const free = freeCard && (
      <Card kind="free" card={freeCard} days={`剩${Math.max(0, freeCard.leftDays)}天`} />
    );
    // Before the purchase the card states its full seven days; `leftDays` counts only once it is
    // bought.
    const paid = buyCard && (
      <Card
        kind="paid"
        card={buyCard}
        days={isBuyCard ? `剩${buyCard.leftDays}天` : '7天'}
        isForSale={!isBuyCard}
      />
    );
    // A missing card becomes an empty list, which `flat` removes.
    refill(this.cards, [free ?? [], paid ?? []].flat());
  }

  onBtnGetFreeAward(): void {
    newPlayerAwardController.getWeekCardAward(claiming(), CardType.free);
    reportStep('8：福利周卡免费周卡奖励领取点击');
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_FREE_WEEK_CARD, '点击免费福利周卡奖励');
  }

  onBtnGetChargeAward(): void {
    newPlayerAwardController.getWeekCardAward(claiming(), CardType.paid);
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_CHARGE_WEEK_CARD, '点击付费福利周卡奖励');
  }

  onBtnActivate(): void {
    playClick();
    // The tap is reported only when `buy` answers that it went ahead.
    if (this.activation.buy({ name: '新人福利-周卡' }))
      reportEvent(TK_ID.ZW_TK_EVENT_PAY_CHARGE_WEEK_CARD, '点击付费福利周卡');
  }
}

export const CardPage = () => (
  <node name="cardPage" component={WeekCardLayer} active={false}>
    <node name="cards" />
  </node>
);
