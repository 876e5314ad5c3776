/*
 * Builds toggles, a slider and a progress bar from the shared art, and leaves their behaviour to
 * engine parts. Each control puts its own part before those in the caller's `with`, so a caller
 * adds parts and doesn't replace it. The `bar` settings repeat the names of child nodes, so both
 * must change together.
 */
import { type Handler, type NodeProps, Progress, part, Slider, Toggle } from '#engine';
import { Piece } from './Piece';
import { Text } from './Text';
import { type TextStyleName, textStyles } from './textStyles';

interface ChoiceProps extends NodeProps {
  /** Receives the toggle, also after a change by code; its `pressed` tells a tap apart. */
  on?: Handler;
  data?: unknown;
  checked?: boolean;
}

export const Switch = ({ on, data, checked = false, ...props }: ChoiceProps) => (
  <Piece
    art="switch-off"
    {...props}
    with={[part(Toggle, { isChecked: checked, on, data }), ...(props.with ?? [])]}
  >
    <Piece art="switch-on" name="checkmark" />
  </Piece>
);

interface CheckProps extends ChoiceProps {
  text?: string;
  style?: TextStyleName;
}

const TICK = 64;

/** A tick box; `text` stands to its right and belongs to the place that can be tapped. */
export function CheckBox({ text = '', style = 'body', on, data, checked = false, ...props }: CheckProps) {
  // Counts each character as wide as the font size. At size 24, four characters give 64 + 96 =
  // 160; the anchor is then 32 / 160 = 0.2, which keeps the node's origin in the middle of the
  // box.
  const width = TICK + text.length * textStyles[style].size;
  return (
    <node
      size={[width, TICK]}
      anchor={[TICK / 2 / width, 0.5]}
      {...props}
      with={[part(Toggle, { isChecked: checked, on, data }), ...(props.with ?? [])]}
    >
      <Piece art="check-off">
        <Piece art="check-on" name="checkmark" />
      </Piece>
      {text ? <Text style={style} text={text} anchor={[0, 0.5]} at={[TICK / 2, 0]} /> : null}
      {props.children}
    </node>
  );
}

interface SliderProps extends NodeProps {
  /** Receives the slider when the player moves it. */
  on?: Handler;
  data?: unknown;
  progress?: number;
  width?: number;
}

export const SliderBar = ({ on, data, progress = 0, width = 420, ...props }: SliderProps) => (
  <node
    size={[width, 64]}
    {...props}
    with={[part(Slider, { on, data, progress, bar: 'bar' }), ...(props.with ?? [])]}
  >
    <ProgressBar name="bar" width={width} height={28} progress={progress} />
    <Piece art="knob" name="handle" />
  </node>
);

interface ProgressProps extends NodeProps {
  progress?: number;
  width?: number;
  height?: number;
}

export const ProgressBar = ({ progress = 0, width = 420, height = 36, ...props }: ProgressProps) => {
  // Leaves the same margin around the fill on all sides: at 420 x 36 it is 409.92 x 25.92, so 5.04
  // stay free at each edge.
  const full = width - height * 0.28;
  return (
    <Piece
      art="progress-bg"
      size={[width, height]}
      {...props}
      with={[part(Progress, { bar: 'fill', total: full, progress }), ...(props.with ?? [])]}
    >
      <Piece
        art="progress-fill"
        name="fill"
        size={[full, height * 0.72]}
        anchor={[0, 0.5]}
        at={[-full / 2, 0]}
      />
      {props.children}
    </Piece>
  );
};
