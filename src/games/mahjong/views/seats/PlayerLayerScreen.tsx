import { calls, Skeleton, Sprite } from '#engine';
import { TableHead } from '#games/common/views/head/index';
import { AUTO_PLAY_ART, OFFLINE_ART, ReadyMark, turnRing } from '#games/common/views/seat/index';
import { DarkPlate, Icon, Row, Text, withTap } from '#kit';
import { ALL_SEATS } from '../../model/config/seats';
import { SeatTalk } from '../chat/SeatTalk';
import { type At, LAYOUT } from '../tiles/layout';
import { CARD_DIRECTION, isSideView, viewOfLocal } from '../tiles/seatViews';
import { PlayerManager } from './PlayerManager';
import { HEAD_WIDTH, SeatHead } from './SeatHead';

const seatArt = (name: string): string => `42092:res/texture/seats/${name}`;

/** By view, seen from the head. */
const READY_MARKS: At[] = [
  [196, 70],
  [-206, -10],
  [106, -70],
  [206, -10],
];

const Money = ({ at, width }: { at: At; width: number }) => (
  <node at={at}>
    <Icon name="Icon" icon="coin" width={24} at={[12, 0]} />
    <Text
      name="Sr"
      style="number"
      fontSize={21}
      size={[width - 27, 26]}
      align="left"
      anchor={[0, 0.5]}
      at={[27, 0]}
    />
  </node>
);

const PlateBelow = () => (
  <node name="Sr_Bg">
    <DarkPlate name="PC_Bg" size={[130, 148]} at={[0, -33]} active={false} />
    <DarkPlate name="Bg" size={[130, 58]} at={[0, -77]} />
    <Text name="Name" style="lightStrong" fontSize={21} size={[120, 26]} at={[0, -64]} />
    <Money at={[-58, -90]} width={118} />
  </node>
);

const PlateBeside = ({ isTop }: { isTop: boolean }) => (
  <node name="Sr_Bg" at={[isTop ? -3 : 6, 0]}>
    <DarkPlate name="PC_Bg" size={[214, 84]} at={[61, -3]} active={false} />
    <DarkPlate name="Bg" size={[168, 60]} at={[84, 0]} />
    <Text name="Name" style="lightStrong" fontSize={21} size={[112, 26]} align="left" at={[106, 13]} />
    <Money at={[48, -14]} width={116} />
  </node>
);

const Banker = ({ at }: { at: At }) => (
  <Sprite name="Bank" src={seatArt('seat-dealer')} size={[38, 38]} at={at} active={false}>
    <Text name="laoZhuang" style="scene" fontSize={20} color="#FFE49A" at={[2, -25]} />
  </Sprite>
);

/** The top seat has no room above it: it is a little smaller, and wears its marks lower. */
const Portrait = ({ local, isTop }: { local: number; isTop: boolean }) => (
  <node
    name="Button"
    size={[96, 96]}
    scale={isTop ? 0.84 : 1}
    {...withTap({ on: calls<PlayerManager>('onBtnShowPlayerInfo'), data: local })}
  >
    <Skeleton name="light" puppet={turnRing} scale={0.9} startAnimation="animation" active={false} />
    <TableHead name="Head" width={HEAD_WIDTH} />
    <Sprite name="Online" src={OFFLINE_ART} size={[38, 38]} at={[34, -28]} active={false} />
    <Sprite name="sprTrust" src={AUTO_PLAY_ART} size={[40, 40]} at={[-34, -28]} active={false} />
    <Banker at={[-34, isTop ? 26 : 32]} />
  </node>
);

function Seat({ local }: { local: number }) {
  const view = viewOfLocal(local);
  const isTop = view === CARD_DIRECTION.UP;
  return (
    <node name={`playerNode_${local}`} at={LAYOUT.heads[view]} component={SeatHead} active={false}>
      {isSideView(view) ? <PlateBelow /> : <PlateBeside isTop={isTop} />}
      <Portrait local={local} isTop={isTop} />
      <ReadyMark at={READY_MARKS[view]} />
    </node>
  );
}

export default (
  <node name="playerLayer" component={PlayerManager}>
    {ALL_SEATS.map(local => (
      <Seat local={local} />
    ))}
    <Row name="buffs" anchor={[0, 0.5]} at={[-424, -156]}>
      <Sprite name="propWin" src={seatArt('buff-double')} size={[54, 54]} active={false} />
      <Sprite name="propLose" src={seatArt('buff-no-loss')} size={[54, 54]} active={false} />
    </Row>
    {ALL_SEATS.map(local => (
      <SeatTalk local={local} at={LAYOUT.heads[viewOfLocal(local)]} />
    ))}
  </node>
);
