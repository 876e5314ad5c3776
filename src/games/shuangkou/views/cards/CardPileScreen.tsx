import { Skeleton, Sprite } from '#engine';
import { fill } from '#kit';
import { CardPile } from './CardPile';
import { backPicture } from './cardArt';
import { SeatFrame } from './SeatFrame';

const REVEALS: [x: number, y: number][] = [
  [0, -100],
  [400, 70],
  [0, 200],
  [-400, 70],
];

export default (
  <node name="cardPile" component={CardPile} with={[fill]}>
    <node name="pileNode" at={[0, 100]} />
    <Sprite name="cloneNode" src={backPicture(0)} active={false} />
    {REVEALS.map((at, seat) => (
      <SeatFrame seat={seat}>
        <node name={`flyPos${seat}`} at={at} />
      </SeatFrame>
    ))}
    <Skeleton name="flyingCardAni0" active={false} />
    <Skeleton name="flyingCardAni1" active={false} />
  </node>
);
