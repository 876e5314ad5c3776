import { type NodeProps, Sprite } from '#engine';
import { Text } from '#kit';
import { moving } from './motion';
import { shopArt } from './shopArt';

interface SealProps extends NodeProps {
  /** Small, above the text. */
  caption?: string;
  text?: string;
  /** Name of the text's node. */
  label?: string;
}

/** What makes an offer a bargain. It stands at the buy button's corner unless it is told otherwise. */
export const Seal = ({ caption, text, label = 'sealText', ...props }: SealProps) => (
  <node name="seal" at={[192, -176]} {...props} with={moving('stamp', 0.45)}>
    <node with={moving('rock')}>
      <Sprite src={shopArt('seal-discount')} angle={-10}>
        {caption ? <Text style="red" outline="" fontSize={20} text={caption} at={[0, 19]} /> : null}
        <Text
          name={label}
          style="red"
          fontSize={caption ? 26 : 34}
          text={text}
          size={[84, caption ? 32 : 46]}
          at={[0, caption ? -12 : 0]}
        />
      </Sprite>
    </node>
  </node>
);

/** Comes down on what the player has had. */
export const Stamp = ({ text = '已领取', scale = 0.66, ...props }: NodeProps & { text?: string }) => (
  <node name="stamp" {...props} with={moving('stamp')}>
    <Sprite src={shopArt('stamp-claimed')} angle={12} scale={scale}>
      <Text bold fontSize={36} color="#C9352A" text={text} />
    </Sprite>
  </node>
);
