import { BlockInput, calls, type Handler, type NodeProps, part, Sprite } from '#engine';
import { art, DarkPlate, fill, Piece, withTap } from '#kit';
import { FupanPanel, SPEEDS } from './FupanPanel';

const ART = 'hall:res/texture/table/replay/';
const STEP = 62;
const TRACK = 288;

interface ControlProps extends NodeProps {
  icon: string;
  on: Handler;
  /** Counted from the middle one. */
  place: number;
}

const Control = ({ icon, on, place, ...props }: ControlProps) => (
  <node size={[STEP, 76]} at={[place * STEP, 5]} {...withTap({ on }, props)}>
    <Piece art="btn-round" size={[56, 56]} />
    <Sprite src={icon} size={[34, 34]} />
  </node>
);

/** The replay's whole screen: a slim bar, which each table puts where it hides nothing. */
export const ReplayBar = ({ with: place = [], ...props }: NodeProps) => (
  <node name="fupanPanel" with={[fill]} component={FupanPanel}>
    <DarkPlate name="SpriteSplash" size={[5 * STEP + 14, 82]} {...props} with={[part(BlockInput), ...place]}>
      <Control
        name="Button_Replay"
        icon={`${ART}icon-restart`}
        on={calls<FupanPanel>('onBtnReplay')}
        place={-2}
      />
      <Control name="Button_Left" icon={`${ART}icon-slower`} on={calls<FupanPanel>('onBtnBack')} place={-1} />
      <Control name="playBtn" icon={art('icon-play')} on={calls<FupanPanel>('onBtnPlay')} place={0} />
      <Control
        name="puaseBtn"
        icon={art('icon-pause')}
        on={calls<FupanPanel>('onBtnPuase')}
        place={0}
        active={false}
      />
      <Control
        name="Button_Right"
        icon={`${ART}icon-faster`}
        on={calls<FupanPanel>('onBtnForward')}
        place={1}
      />
      <Control name="Button_Close" icon={art('icon-close')} on={calls<FupanPanel>('onBtnClose')} place={2} />
      <Sprite name="track" color="#2F6F66" size={[TRACK, 5]} anchor={[0, 0.5]} at={[-TRACK / 2, -31]}>
        <Sprite name="played" color="#FFC94D" size={[TRACK, 5]} anchor={[0, 0.5]} scale={[0, 1]} />
      </Sprite>
      <node
        name="trackTaps"
        size={[TRACK + 20, 40]}
        at={[0, -41]}
        {...withTap({ on: calls<FupanPanel>('onTrack') })}
      />
      <node name="multNode" at={[-3.6 * STEP, 0]}>
        {SPEEDS.map(speed => (
          <Sprite name={`speed-${speed}x`} src={`${ART}speed-${speed}`} active={false} />
        ))}
      </node>
    </DarkPlate>
  </node>
);
