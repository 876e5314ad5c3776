import { calls, type NodeProps, Skeleton, Sprite } from '#engine';
import { Speech } from '#games/common/views/chat/index';
import { TableHead } from '#games/common/views/head/index';
import { AUTO_PLAY_ART, OFFLINE_ART, ReadyMark, turnRing } from '#games/common/views/seat/index';
import { fill, Score, Text, withTap } from '#kit';
import { OWN_SEAT } from '../../model/table/Seating';
import { Corner } from '../Corner';
import { SeatFrame } from '../cards/SeatFrame';
import { SPEECH_TAILS } from '../chat/showTalk';
import { seatArt } from '../tableArt';
import { Dial } from './head/Dial';
import { OtherPlate, OwnExtrasParts, OwnPlate } from './head/Plates';
import { PlayerInfo } from './head/PlayerInfo';
import { SeatClock } from './head/SeatClock';
import { CardCountParts, NoPassTips, PassMark, TeamCardMark } from './panel/Marks';
import { PlayerPanel } from './panel/PlayerPanel';
import { RankBadge } from './panel/RankBadge';
import { SEAT_PLACES } from './places';
import { clockSpark, headBlast, headFlash, rank } from './puppets';

/** The rings and flashes are drawn for a head of this width. */
const RINGED_WIDTH = 79;

const HeadMark = ({ art, ...props }: NodeProps & { art: string }) => (
  <Sprite src={art} size={[38, 38]} active={false} {...props} />
);

const Head = ({ seat }: { seat: number }) => {
  const { head, headWidth: width } = SEAT_PLACES[seat];
  const scale = width / RINGED_WIDTH;
  const corner = width * 0.41;
  return (
    <node name="headPlace" at={head}>
      <Skeleton name="turnRing" puppet={turnRing} startAnimation="animation" scale={scale} active={false} />
      <node name="btnHead" size={[width, width]} {...withTap({ on: calls<PlayerPanel>('onClickHeadCB') })}>
        <TableHead name="head" width={width} />
      </node>
      <HeadMark name="partner" art={seatArt('mark-partner')} at={[-corner, -corner * 0.9]} />
      <HeadMark name="offline" art={OFFLINE_ART} at={[-corner, corner * 0.9]} />
      <HeadMark name="auto" art={AUTO_PLAY_ART} at={[corner, corner * 0.9]} />
      <HeadMark name="onwerNode" art={seatArt('mark-host')} at={[corner, -corner * 0.9]} />
      <Skeleton name="spineLine" puppet={clockSpark} startAnimation="daojishi_lizi" active={false} />
      <Skeleton name="spineEnter" puppet={headFlash} scale={scale} />
      <Skeleton name="spineTeam" puppet={headFlash} scale={scale} />
      <Skeleton name="sprBomb" puppet={headBlast} scale={scale} active={false} />
      <Sprite
        name="btnSitDown"
        src={seatArt('seat-empty')}
        size={[width * 1.2, width * 1.2]}
        active={false}
        {...withTap({ on: calls<PlayerPanel>('onBtnSitDown') })}
      >
        <Text style="title" fontSize={26} text="坐下" at={[0, -18]} />
      </Sprite>
      <Score name="txtBombNonus" scale={0.7} maxWidth={170} active={false} />
    </node>
  );
};

/** What travels when the player changes places. */
const Figure = ({ seat }: { seat: number }) => {
  const { head, plate, count } = SEAT_PLACES[seat];
  const isOwn = seat === OWN_SEAT;
  return (
    <node name="figure">
      {isOwn ? <OwnPlate at={plate} /> : <OtherPlate at={plate} isBeside={plate[1] === head[1]} />}
      {isOwn ? null : <CardCountParts at={count} />}
      <Head seat={seat} />
      {isOwn ? <OwnExtrasParts at={head} /> : null}
      <node name="rankPlace" at={count} component={RankBadge}>
        <Skeleton name="rankNum" puppet={rank} active={false} />
      </node>
      <Speech tail={SPEECH_TAILS[seat]} at={head} />
    </node>
  );
};

/** All that belongs to one local seat. The own player sits in the corner, away from his buttons. */
export const Seat = ({ seat }: { seat: number }) => {
  const { clock, mark } = SEAT_PLACES[seat];
  const isOwn = seat === OWN_SEAT;
  return (
    <node
      name={`playrInfos_${seat}`}
      tags={{ seat }}
      with={[fill]}
      component={[SeatClock, PlayerInfo, PlayerPanel]}
    >
      <SeatFrame seat={seat} name="frame">
        <ReadyMark at={mark} />
        <PassMark at={mark} />
        <Dial at={clock} scale={isOwn ? 1 : 0.86} />
        {isOwn ? null : <Figure seat={seat} />}
      </SeatFrame>
      {isOwn ? (
        <Corner x="left" y="bottom">
          <Figure seat={seat} />
        </Corner>
      ) : null}
      <SeatFrame seat={OWN_SEAT} name="aboveHand">
        <NoPassTips at={[0, -262]} />
        <TeamCardMark at={[0, -338]} />
      </SeatFrame>
    </node>
  );
};
