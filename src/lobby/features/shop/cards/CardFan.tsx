import { Component, component, fields, Node, type NodeProps, Sprite, stopTweens, tween } from '#engine';
import { offerAmount } from '#framework/format/amounts';
import { Piece } from '#kit';
import { Headline, moving, PosterText } from '#lobby/base/offer/index';
import { cardArt } from './awardLook';
import { cardConfigs, type TableKey, TableKeyString } from './monthConfig';

const FRONT = { x: 0, y: 0, angle: 5, scale: 1 };
const BEHIND = { x: 40, y: 56, angle: -7, scale: 0.86 };
const SWAP_SECONDS = 0.3;

/** The two cards, the chosen one in front. */
@component('CardFan')
export class CardFan extends fields(Component, { card: [Node] }) {
  bringForward(chosen: TableKey, isMoving: boolean): void {
    for (const [key, card] of this.card.entries()) {
      const pose = key === chosen ? FRONT : BEHIND;
      card.find('words')!.active = key === chosen;
      stopTweens(card);
      if (isMoving) tween(card).to(SWAP_SECONDS, pose, 'backOut').start();
      else Object.assign(card, pose);
    }
    this.card[chosen].setSiblingIndex(-1);
  }
}

const TONES = ['jade', 'plum'] as const;

function CardFace({ card }: { card: number }) {
  const { name, awardNow } = cardConfigs[card];
  const words = { tone: TONES[card], anchor: [0, 0.5] as [number, number], align: 'left' } as const;
  return (
    <Sprite name={`card${card}`} src={cardArt(`card-${TableKeyString[card]}`)}>
      <node name="words" at={[-186, 0]}>
        <Headline {...words} text={name} fontSize={44} at={[0, 80]} />
        <PosterText {...words} text="购买立得" fontSize={24} size={[200, 36]} at={[0, 22]} />
        <Headline {...words} text={`${offerAmount(awardNow.now)}金币`} fontSize={36} at={[0, -24]} />
      </node>
    </Sprite>
  );
}

export const Cards = (props: NodeProps) => (
  <node name="fan" component={CardFan} {...props}>
    <Piece art="rays" scale={0.8} at={[0, -30]} opacity={90} with={moving('turn')} />
    <node with={moving('float')}>
      <CardFace card={1} />
      <CardFace card={0} />
    </node>
  </node>
);
