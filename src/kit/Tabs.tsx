import { type Handler, type NodeProps, part, Toggle, ToggleGroup } from '#engine';
import { Piece } from './Piece';
import { Text } from './Text';

interface Props extends NodeProps {
  /** Node name and caption of each tab. */
  items: Record<string, string>;
  /** Receives the chosen toggle; its node's name tells which one it is. */
  on?: Handler;
  /** Size of one tab. */
  tab?: [number, number];
  gap?: number;
  /** Below each other, as at the side of a page. */
  vertical?: boolean;
  /** The picture of a tab that is not chosen. The usual one lets a dark scene shine through; "cell" does not. */
  off?: string;
}

/** Tabs of which one is chosen, the first to begin with. */
export const Tabs = ({
  items,
  on,
  tab = [240, 68],
  gap = 20,
  vertical = false,
  off = 'tab-off',
  ...props
}: Props) => {
  const names = Object.keys(items);
  const step = (vertical ? tab[1] : tab[0]) + gap;
  const first = ((names.length - 1) * step) / 2;
  const caption: [number, number] = [tab[0] - 32, tab[1]];
  return (
    <node {...props} with={[part(ToggleGroup, { on }), ...(props.with ?? [])]}>
      {names.map((name, i) => (
        <Piece
          art={off}
          name={name}
          size={tab}
          at={vertical ? [0, first - i * step] : [i * step - first, 0]}
          with={[part(Toggle, { isChecked: i === 0, greys: false })]}
        >
          <Text style="strong" fontSize={28} color="#6B4A2E" text={items[name]} size={caption} />
          <Piece art="tab-on" name="checkmark" size={tab}>
            <Text style="title" outline="" fontSize={28} text={items[name]} size={caption} />
          </Piece>
        </Piece>
      ))}
    </node>
  );
};
