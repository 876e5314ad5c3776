import type { NodeProps } from '#engine';
import { Sprite } from '#engine';
import { art } from './art';
import { Piece } from './Piece';
import { Text } from './Text';

interface Props extends NodeProps {
  /** Address of the picture; an icon's name works as well. */
  picture?: string;
  text?: string;
  amount?: string;
  /** Draws the cell as one that has been won or chosen. */
  lit?: boolean;
}

/** One thing to win or buy: the children "icon", "name" and "num" can be filled by code. */
export const RewardCell = ({ picture = 'icon-gift', text = '', amount = '', lit, ...props }: Props) => {
  const [width, height] = props.size ?? [188, 212];
  const icon = Math.min(width, height) * 0.55;
  return (
    <Piece art={lit ? 'cell-on' : 'cell'} name="reward" size={[width, height]} {...props}>
      <Sprite
        name="icon"
        src={picture.includes(':') ? picture : art(picture)}
        size={[icon, icon]}
        at={[0, height * 0.17]}
      />
      <Text name="name" style="quiet" text={text} size={[width - 20, 30]} at={[0, -height * 0.17]} />
      <Text name="num" style="amount" text={amount} size={[width - 20, 36]} at={[0, -height * 0.33]} />
      {props.children}
    </Piece>
  );
};
