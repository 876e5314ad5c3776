import { type Clip, ClipPlayer, calls, part, Sprite } from '#engine';
import { art, Badge, RedDot, Text, withTap } from '#kit';
import type { Entry } from '#lobby/base/entries/entry';
import type { LobbyPanel } from './lobbyPanel';

/** Calls for attention. */
const bob: Clip = { seconds: 1.776, loops: true, motions: [{ y: { 0: 0, 50: 3, 100: 0 } }] };
const bobbing = part(ClipPlayer, { clips: { bob }, playOnLoad: true });

interface Props {
  entry: Entry;
  /** The icon's. */
  width?: number;
  /** From the icon's upper edge on. What the name leaves of it is room for the time. */
  height?: number;
}

/** The way to a feature: a picture with its name below it, standing straight on the scene. */
export const EntryButton = ({ entry, width = 60, height = width + 40 }: Props) => {
  const { badge, calls: service, counts, dot, icon, isAlways = false, name, text, time } = entry;
  const top = height / 2;
  const nameAt = top - width - 17;
  return (
    <node
      {...withTap(
        { on: calls<LobbyPanel>('onEntryBtn'), data: name },
        { name, size: [88, height], active: isAlways },
      )}
    >
      <Sprite
        src={icon.includes(':') ? icon : art(`icon-${icon}`)}
        size={[width, width]}
        at={[0, top - width / 2]}
      />
      <Text name="Label" style="scene" fontSize={22} text={text} at={[0, nameAt]} />
      {time ? (
        <node name={time} at={[0, nameAt - 25]} active={false}>
          <Text name="Label" style="scene" fontSize={21} color="#FFE49A" size={[98, 30]} />
        </node>
      ) : null}
      {dot ? (
        <RedDot
          name={dot}
          count={counts ? 1 : undefined}
          active={false}
          at={[width / 2, top - 8]}
          with={service ? [bobbing] : []}
        />
      ) : null}
      {/* It lies on the dot, so that an entry shows one mark at a time. */}
      {badge ? (
        <Badge
          name={badge}
          text="新"
          size={[42, 36]}
          at={[width / 2 + 6, top - 6]}
          active={false}
          with={service ? [bobbing] : []}
        />
      ) : null}
    </node>
  );
};
