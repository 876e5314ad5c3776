import { type NodeProps, Sprite } from '#engine';
import { CARD, cardArt, facePicture, skinPictures } from './cardArt';

interface FaceProps extends NodeProps {
  card: number;
  /** A `CARD_BACK_TYPE`. */
  skin?: number;
}

/** A card's pictures; none for an unknown one. What stands in it counts in the units of the art. */
export const CardFace = ({ card, skin = 0, children, ...props }: FaceProps) => {
  const face = facePicture(card);
  const over = skinPictures(card, skin);
  return (
    <node name="cardFace" size={[CARD.width, CARD.height]} {...props}>
      <node name="art" scale={CARD.artScale} active={!!face}>
        <Sprite name="shadow" src={cardArt('shadow')} />
        <Sprite name="face" src={face} />
        <Sprite name="motif" src={over?.motif} active={!!over}>
          <Sprite name="pip" src={over?.pip} at={[22, -55]} />
        </Sprite>
        {children}
      </node>
    </node>
  );
};
