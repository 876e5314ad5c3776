import { type Clip, ClipPlayer, type NodeProps, part, Sprite } from '#engine';
import { art, Piece, RedDot, type TapProps, Text, withTap } from '#kit';

/** Calls for attention. */
const bob: Clip = { seconds: 1.776, loops: true, motions: [{ y: { 0: 0, 50: 3, 100: 0 } }] };
export const bobbing = part(ClipPlayer, { clips: { bob }, playOnLoad: true });

/** The address of a picture that only the lobby's entries have. */
export const picture = (name: string): string => `hall:res/texture/entries/${name}`;

interface Props extends NodeProps, Pick<TapProps, 'on' | 'data'> {
  /** One of the shared icons, or the address of a picture. */
  icon: string;
  text: string;
  width?: number;
  /** From the icon's upper edge on; the name stands a little above the lower end. */
  height?: number;
  /** Name of the red dot; of several, each has its own rule. */
  dot?: string | string[];
  /** The dot says how much waits. */
  counts?: boolean;
  /** The dot bobs. */
  calls?: boolean;
}

/** The way to a feature: a picture with its name below it, standing straight on the scene. */
export const Entry = ({ icon, text, width = 60, height = width + 40, on, data, ...props }: Props) => {
  const { dot = [], counts, calls, children, ...place } = props;
  const top = height / 2;
  return (
    <node size={[88, height]} {...withTap({ on, data }, place)}>
      <Sprite
        src={icon.includes(':') ? icon : art(`icon-${icon}`)}
        size={[width, width]}
        at={[0, top - width / 2]}
      />
      <Text name="Label" style="scene" fontSize={22} text={text} at={[0, 20 - top]} />
      {children}
      {[dot].flat().map(name => (
        <RedDot
          name={name}
          count={counts ? 1 : undefined}
          active={false}
          at={[width / 2, top - 8]}
          with={calls ? [bobbing] : []}
        />
      ))}
    </node>
  );
};

interface TimeProps extends NodeProps {
  plate: string;
  label: string;
  /** The text stays when its plate goes. */
  stays?: boolean;
}

/** How long something goes on. */
export const TimeLeft = ({ plate, label, stays, ...props }: TimeProps) => {
  const time = <Text name={label} style="light" fontSize={20} size={[80, 26]} />;
  return (
    <node {...props}>
      <Piece art="progress-bg" name={plate} size={[88, 25]}>
        {stays ? null : time}
      </Piece>
      {stays ? time : null}
    </node>
  );
};
