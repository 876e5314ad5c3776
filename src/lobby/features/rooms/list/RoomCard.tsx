import { ClipPlayer, Component, calls, component, Edges, type NodeProps, part, Sprite } from '#engine';
import { fill, Icon, Piece, Text, withTap } from '#kit';
import type { RoomGate } from './roomGate';

/** What a tile tells needs this width; in a narrower one it gets smaller. */
const WIDTH = 380;

@component('ShrinkInside')
class ShrinkInside extends Component {
  override onLoad(): void {
    this.node.parent!.on('size-changed', this.fit, this);
    this.fit();
  }

  private fit(): void {
    const { height, width } = this.node.parent!;
    const scale = Math.min(1, width / WIDTH);
    this.node.scale = scale;
    this.node.setSize(width / scale, height / scale);
  }
}

/** A tile: a card with the marks that every room can have. What it says stands in between. */
export const RoomCard = ({ children, ...props }: NodeProps) => (
  <node {...withTap({ on: calls<RoomGate>('onEnterGameBtn') }, { size: [412, 228], ...props })}>
    <Piece art="panel" with={[fill]} />
    <node name="selectAniNode" active={false} with={[part(Edges, { left: 6, right: 6, top: 6, bottom: 6 })]}>
      <Piece art="cell-on" with={[fill]} />
      <node with={[part(Edges, { left: 18, top: 18 })]}>
        <Icon icon="star" width={52} with={[part(ClipPlayer, { defaultClip: 'pulse', playOnLoad: true })]} />
      </node>
    </node>
    <node with={[part(ShrinkInside)]}>
      {children}
      <node name="ticketAniNode" active={false} with={[part(Edges, { right: 44, bottom: 42 })]}>
        <Icon
          icon="ticket"
          width={56}
          with={[part(ClipPlayer, { defaultClip: 'pulse', playOnLoad: true })]}
        />
      </node>
    </node>
  </node>
);

interface FactsProps {
  /** Behind the names of the nodes, where a tile has several of each. */
  no?: number | '';
  /** The picture of a room; a look of its own has one for all its rooms. */
  picture?: string;
  /** Says of each number what it is, where its text doesn't. */
  captions?: boolean;
}

/** A line of text from so far right in the card to its other side, so far above its middle. */
const line = (left: number, y: number) => ({
  align: 'left' as const,
  overflow: 'shrink' as const,
  size: [0, 46] as [number, number],
  at: [0, y] as [number, number],
  with: [part(Edges, { left, right: 28 })],
});

/** In the corner, above the room's name. */
const TAG: NodeProps = { size: [110, 34], with: [part(Edges, { right: -6, top: -10 })] };
/** The same for a view that gives its tag larger letters. */
const LARGE_TAG: NodeProps = {
  size: [128, 48],
  scale: 0.7,
  with: [part(Edges, { right: -25, top: -17 })],
};

/** What a tile tells of a room, beside its picture. Long texts shrink into the card. */
export const RoomFacts = ({ no = '', picture, captions = false }: FactsProps) => {
  const left = captions ? 242 : 184;
  return (
    <node with={[fill]}>
      <Sprite name="panelSprite" src={picture} with={[part(Edges, { left: 14 })]} />
      <Text name={`title${no}`} style="heading" {...line(184, 66)} />
      <Text name={`score${no}`} style="amount" fontSize={32} {...line(left, 17)}>
        {captions ? <Caption text="底分" /> : null}
      </Text>
      <Text name={`limit${no}`} style="strong" fontSize={24} {...line(left, -28)}>
        {captions ? <Caption text="准入" /> : null}
      </Text>
      <Text name={`count${no}`} style="quiet" fontSize={20} {...line(captions ? 222 : 184, -70)}>
        {captions ? <Icon icon="friends" width={32} with={[part(Edges, { left: -40 })]} /> : null}
      </Text>
      <Icon
        name={`cup${no}`}
        icon="trophy"
        width={46}
        active={false}
        with={[part(Edges, { right: 22, bottom: 18 })]}
      />
      <Piece art="badge" name={`tag${no}`} {...(captions ? TAG : LARGE_TAG)} active={false}>
        <Text name={`tagText${no}`} style="light" bold fontSize={20} at={[0, captions ? 2 : 0]} />
      </Piece>
    </node>
  );
};

const Caption = ({ text }: { text: string }) => (
  <Text style="quiet" text={text} with={[part(Edges, { left: -58 })]} />
);
