import { type NodeProps, Sprite } from '#engine';
import { DarkPlate, Piece, Text } from '#kit';
import { backPicture } from '../../cards/cardArt';
import { centreArt, seatArt } from '../../tableArt';
import { CardCount } from './CardCount';

export const PassMark = (props: NodeProps) => (
  <Piece art="panel-dark" name="pass" size={[128, 58]} active={false} {...props}>
    <Text style="title" color={['#FFFFFF', '#A9E3D3']} fontSize={34} text="不出" />
  </Piece>
);

export const NoPassTips = (props: NodeProps) => (
  <Sprite name="noPassTips" src={centreArt('notice')} size={[760, 72]} active={false} {...props}>
    <Text style="title" fontSize={32} text="没有牌能大过上家" />
  </Sprite>
);

/** Says whose cards lie in the place of the own ones. */
export const TeamCardMark = (props: NodeProps) => (
  <DarkPlate name="sprTeamCard" size={[190, 44]} active={false} {...props}>
    <Sprite src={seatArt('mark-partner-cards')} scale={0.7} at={[-60, 4]} />
    <Text style="lightStrong" fontSize={24} text="对家手牌" at={[24, 0]} />
  </DarkPlate>
);

export const CardCountParts = (props: NodeProps) => (
  <node name="cardCount" component={CardCount} {...props}>
    <Sprite name="cardBg" src={backPicture(0)} size={[46, 62]} active={false}>
      <Sprite src={seatArt('count-chip')} at={[0, -10]} />
      <Text name="cardNum" style="lightStrong" fontSize={22} at={[0, -10]} />
      <Sprite name="cardNum2" src={seatArt('count-warning')} active={false} />
    </Sprite>
  </node>
);
