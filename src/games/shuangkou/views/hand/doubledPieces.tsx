import { moves, type Puppet, Skeleton, Sprite } from '#engine';
import { Text } from '#kit';
import { CardColor, getCardByValue } from '../../model/rules/cardCode';
import { CardFace } from '../cards/CardFace';
import { backPicture, CARD } from '../cards/cardArt';

const { go, after, stamp, shake, pop, hops } = moves;

export const HAND_ART = '42038:res/texture/hand/';

const SCALE = 0.4;

const Tag = ({ y = 0 }) => (
  <Sprite name="doubleBombNode" src={`${HAND_ART}tag-double`} at={[0, y]}>
    <Text style="lightStrong" fontSize={20} text="翻倍" at={[0, 1]} />
  </Sprite>
);

/** Stands for all cards of its face, so it shows no suit. */
export const DoubledCard = ({ face, x }: { face: number; x: number }) => (
  <node name="doubledCard" at={[x, 0]}>
    <CardFace card={getCardByValue(face, CardColor.CC_CLUB)} scale={SCALE}>
      <Sprite src={`${HAND_ART}no-suit`} />
    </CardFace>
    <Tag y={-26} />
  </node>
);

const turningUp: Puppet = {
  animations: {
    animation: {
      seconds: 1,
      events: { add_img: 80 },
      layers: [
        {
          art: backPicture(0),
          scale: SCALE * CARD.artScale,
          until: 800,
          fade: 0,
          move: [stamp(2.6, 260), after(260, shake(4, 400)), after(680, go('scaleX', 1, 0, 120, 'quadIn'))],
        },
      ],
    },
  },
};

/** A card face down that is about to become a `DoubledCard`. */
export const TurningCard = ({ x }: { x: number }) => (
  <Skeleton name="turningCard" puppet={turningUp} at={[x, 0]} />
);

const hopping: Puppet = {
  animations: {
    animation: {
      seconds: 2.4,
      layers: [{ node: <Tag />, scale: 1.3, until: 2400, move: [pop(), hops([8, 8, 6, 4], 450)] }],
    },
  },
};

const GLOW = 14;
const TAG_ABOVE = 20;

/** Lies over the cards of a doubled bomb in the hand. */
export const BombFlash = ({ left, width }: { left: number; width: number }) => (
  <node name="bombFlash" at={[left + width / 2, 0]}>
    <Sprite
      name="boomFrameEffect"
      src={`${HAND_ART}frame-flash`}
      size={[width + 2 * GLOW, CARD.height + 2 * GLOW]}
      opacity={0}
    />
    <Skeleton name="boomMoveNode" puppet={hopping} at={[0, CARD.height / 2 + TAG_ABOVE]} />
  </node>
);
