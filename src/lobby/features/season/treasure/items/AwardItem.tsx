import { type NodeProps, Sprite } from '#engine';
import { Text } from '#kit';
import type { PrizeFace } from '../awardFaces';
import { Picture, treasureArt } from './parts';
import { prizeTip } from './touchTips';

const AWARD_PREFIX_COLOR: Record<string, string> = { 1: '#cb3b33', 2: '#d67433', 3: '#9c39c0', 4: '#4174af' };

interface Props extends NodeProps {
  face: PrizeFace;
  /** With a colour the name stands below the frame. */
  nameColor?: string;
  hasTip?: boolean;
}

/** One prize in the frame of its grade. */
export function AwardItem({ face, nameColor, hasTip, children, ...props }: Props) {
  const grade = face.grade in AWARD_PREFIX_COLOR ? face.grade : '4';
  const parts = [...(hasTip ? [prizeTip(face)] : []), ...(props.with ?? [])];
  return (
    <node name="award" size={[116, 116]} {...props} with={parts}>
      {children}
      <Sprite src={treasureArt(`grade-${grade}`)} />
      <Picture look={face.look} size={[64, 64]} at={[0, 10]} />
      <Text
        bold
        fontSize={23}
        color={AWARD_PREFIX_COLOR[grade]}
        outline="#FFFFFF"
        outlineWidth={4}
        text={face.amount}
        size={[96, 30]}
        at={[0, -35]}
      />
      {nameColor ? (
        <Text fontSize={23} color={nameColor} text={face.name} size={[140, 30]} at={[0, -76]} />
      ) : null}
    </node>
  );
}
