import { type Children, type Handler, Mask, type NodeProps, part, Sprite } from '#engine';
import { CloseButton, Layer, Piece, RoundButton, Text } from '#kit';
import { moving } from './motion';

export const offerArt = (name: string): string => `hall:res/texture/offers/${name}`;

/** The outline of the words on each ground. */
const INKS = { red: '#7A1712', jade: '#0B3B36', plum: '#2E1666', blue: '#122E66' } as const;
type Tone = keyof typeof INKS;

type Hero = 'first' | 'daily' | 'mystery' | 'double' | 'no-loss' | 'comeback';

interface WordsProps extends NodeProps {
  tone: Tone;
  text?: string;
  fontSize?: number;
  align?: 'left' | 'center';
}

/** A large golden title that stands out from its ground. */
export const Headline = ({ tone, text, fontSize = 72, ...props }: WordsProps) => {
  const look = { text, fontSize, bold: true, outline: INKS[tone], outlineWidth: fontSize / 5 };
  return <Text name="title" {...look} color={['#FFFFFF', '#FFD15C']} {...props} />;
};

/** A line of white words on a poster. */
export const PosterText = ({ tone, fontSize = 28, ...props }: WordsProps) => (
  <Text style="scene" fontSize={fontSize} outline={INKS[tone]} size={[480, fontSize * 1.5]} {...props} />
);

const HeroPicture = ({ hero }: { hero: Hero }) => (
  <Sprite name="picture" src={offerArt(`hero-${hero}`)}>
    <Sprite name="top" src={offerArt(`hero-${hero}-top`)} with={moving('float')} />
  </Sprite>
);

interface Props extends NodeProps {
  tone: Tone;
  /** One of the drawn ones, or anything else within 520 x 480. */
  hero: Hero | { own: Children };
  title: string;
  /** Below the title; the node "line". */
  line?: string;
  /** Below the poster; the node "footnote". */
  footnote?: string;
  /** The method of a help button. */
  help?: Handler;
}

/** An offer on a scroll. Its children count from the middle of the right half, where they have 480 x 340 below y 95. */
export const Poster = ({ tone, hero, title, line, footnote, help, children, ...props }: Props) => (
  <Layer dim={0.84} {...props}>
    <Sprite name="poster" src={offerArt(`poster-${tone}`)} with={moving('unroll')}>
      <node name="light" size={[1030, 512]} with={[part(Mask)]}>
        <Piece art="rays" at={[-240, 4]} scale={1.15} opacity={150} with={moving('turn')} />
      </node>
      <node name="hero" at={[-240, 4]} with={moving('appear', 0.12)}>
        {typeof hero === 'string' ? <HeroPicture hero={hero} /> : hero.own}
      </node>
      <node name="offer" at={[250, 0]} with={moving('fade', 0.18)}>
        <Headline tone={tone} text={title} at={[0, 190]} />
        <PosterText name="line" tone={tone} text={line} at={[0, 120]} />
        {children}
      </node>
      {help ? <RoundButton name="btnHelp" icon="help" width={64} on={help} at={[-462, 204]} /> : null}
    </Sprite>
    <Text name="footnote" style="scene" text={footnote} at={[0, -322]} />
    <CloseButton at={[590, 312]} />
  </Layer>
);
