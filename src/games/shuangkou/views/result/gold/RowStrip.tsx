import { calls, type Handler, moves, type NodeProps, type Puppet, Skeleton, Sprite } from '#engine';
import { PropTip, RESULT_ART } from '#games/common/views/result/index';
import { Badge, Icon, Piece, Text, withTap } from '#kit';
import { seatArt } from '../../tableArt';
import { FlagMark } from '../FlagMark';
import { ResultRow } from './ResultRow';

export const NAME_X = -276;
export const AUDITION_X = 222;

const doubledBombs: Puppet = {
  layers: [{ node: <Badge text="炸弹翻倍" size={[98, 32]} />, from: 900, move: moves.pop(0.2, 260) }],
  animations: { animation: { seconds: 3600 } },
};

/** A small sign with room for a finger around it. */
const InfoButton = ({ on, children, ...props }: NodeProps & { on: Handler }) => (
  <node size={[60, 48]} {...withTap({ on }, props)}>
    {children}
  </node>
);

/** The own row has larger letters. */
export const RowStrip = ({ isOwn, ...props }: NodeProps & { isOwn: boolean }) => {
  const fontSize = isOwn ? 30 : 26;
  return (
    <node size={[824, 68]} {...props} component={ResultRow}>
      <Sprite name="strip" src={`${RESULT_ART}row-plain`} size={[824, 68]} />
      <Sprite name="order" src={seatArt('rank-1')} size={[66, 66]} at={[-366, 0]} />
      <Sprite name="team" src={seatArt('mark-partner')} size={[36, 36]} at={[-304, 0]} />
      <Text
        name="nickname"
        bold
        fontSize={fontSize}
        size={[112, 44]}
        align="left"
        anchor={[0, 0.5]}
        at={[NAME_X, 0]}
      />
      <Text name="base" bold fontSize={fontSize} size={[76, 44]} />
      <Text name="mul" bold fontSize={fontSize} size={[60, 44]} />
      <Text name="score" bold fontSize={fontSize + 4} size={[126, 48]} />
      <InfoButton name="btnIcon" on={calls<ResultRow>('onIconTipCB')}>
        <Piece art="btn-round" size={[40, 40]} />
        <Icon icon="help" width={26} />
        <Skeleton name="doubleBombFlagNode" puppet={doubledBombs} startAnimation="animation" at={[18, 31]} />
      </InfoButton>
      <Text name="matchScore" bold fontSize={fontSize} size={[92, 44]} at={[AUDITION_X, 0]}>
        <Icon name="sprVip" icon="crown" width={24} at={[42, 20]} />
      </Text>
      <InfoButton name="infoBtn" on={calls<ResultRow>('onBonusInfoBtn')} at={[292, 0]}>
        <Icon icon="gift" width={36} />
      </InfoButton>
      <FlagMark {...withTap({ on: calls<ResultRow>('onFlagTipCB') }, { name: 'flag', at: [358, 0] })} />
      <PropTip at={[428, 0]} />
    </node>
  );
};
