import { type NodeProps, RichText } from '#engine';
import { colored } from '#framework/format/colored';
import { Piece } from '#kit';
import type { Threshold } from '../records';
import { treasureData } from '../treasureData';

export const BUBBLE: [number, number] = [250, 78];

const red = (amount: number): string => colored('#f65d3a', amount);

/** What so many draws bring. */
export const ThresholdBubble = ({ threshold, ...props }: NodeProps & { threshold: Threshold }) => (
  <Piece art="cell-on" name="bubble" size={BUBBLE} {...props}>
    <RichText
      bold
      fontSize={22}
      color="#787e8a"
      text={`累计抽奖 ${red(threshold.num)} 次<br/>可获奖 ${red(threshold.token)} 个${treasureData.baseInfo?.token_name ?? ''}`}
    />
  </Piece>
);
