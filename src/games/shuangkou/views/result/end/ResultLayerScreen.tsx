import { calls, Skeleton } from '#engine';
import { Button, CheckBox, fill, Score, Text } from '#kit';
import { SEATS } from '../../../model/table/Seating';
import { FlagMark } from '../FlagMark';
import { PlayerScorePanel } from './PlayerScorePanel';
import { floatPuppet, verdictPuppet } from './puppets';
import { ResultLayer } from './ResultLayer';
import { ReusultContinueBtn } from './ReusultContinueBtn';

/** By seat, where nothing else lies. */
const MARK_PLACES: [number, number][] = [
  [0, 56],
  [-128, 0],
  [128, 0],
  [128, 0],
];

const ScorePanel = ({ seat }: { seat: number }) => (
  <node name="playerScorePanel" tags={{ seat }} component={PlayerScorePanel}>
    <Skeleton name="aniScoreBg" puppet={floatPuppet} />
    <node name="rising" opacity={0}>
      <Score name="playerScore" maxWidth={180} />
      <Text name="txtBonus" style="scene" fontSize={20} color="#FFE49A" at={[0, -40]} />
      <FlagMark name="resultSpr" at={MARK_PLACES[seat]} />
    </node>
  </node>
);

export default (
  <node name="resultLayer" with={[fill]} component={ResultLayer}>
    <node at={[0, 110]}>
      <Skeleton name="verdict" puppet={verdictPuppet} />
      <Text name="fanTypeNode" bold fontSize={76} outlineWidth={12} at={[0, 0]} />
    </node>
    <node name="scoreNode">
      {SEATS.map(seat => (
        <ScorePanel seat={seat} />
      ))}
    </node>
    <node name="btnNode" at={[0, -220]} active={false} component={ReusultContinueBtn}>
      <Button kind="gold" text="继续游戏" on={calls<ReusultContinueBtn>('onBtnContinue')} />
      <Text name="countingTime" style="scene" at={[-180, 0]} active={false} />
      <CheckBox on={calls<ReusultContinueBtn>('onToggle')} at={[190, 0]} />
    </node>
  </node>
);
