import { type Handler, type NodeProps, Progress, part, Slider, Toggle } from '#engine';
import { Piece } from './Piece';
import { Text } from './Text';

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
}

/** A tick box; `text` stands to its right and belongs to the place that can be tapped. */
export const CheckBox = ({ text, on, data, checked = false, ...props }: CheckProps) => (
  <node
    size={[64, 64]}
    {...props}
    with={[part(Toggle, { isChecked: checked, on, data }), ...(props.with ?? [])]}
  >
    <Piece art="check-off">
      <Piece art="check-on" name="checkmark" />
    </Piece>
    {text ? <Text text={text} anchor={[0, 0.5]} at={[32, 0]} /> : null}
    {props.children}
  </node>
);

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
