import { ClipPlayer, Component, calls, component, Edges, Label, type NodeProps, part, Sprite } from '#engine';
import { fill, Icon, Piece, Row, Text, withTap } from '#kit';
import type { RoomGate } from './roomGate';

/** A tile: a card with the marks that every room can have. What it says stands in between. */
export const RoomCard = ({ children, ...props }: NodeProps) => (
  <node {...withTap({ on: calls<RoomGate>('onEnterGameBtn') }, { size: [412, 228], ...props })}>
    <Piece art="panel" with={[fill]} />
    <node name="selectAniNode" active={false} with={[part(Edges, { left: 6, right: 6, top: 6, bottom: 6 })]}>
      <Piece art="cell-on" with={[fill]} />
      <node with={[part(Edges, { left: 10, top: 10 })]}>
        <Icon icon="star" width={52} with={[part(ClipPlayer, { defaultClip: 'pulse', playOnLoad: true })]} />
      </node>
    </node>
    {children}
    <node name="ticketAniNode" active={false} with={[part(Edges, { right: 44, bottom: 42 })]}>
      <Icon icon="ticket" width={56} with={[part(ClipPlayer, { defaultClip: 'pulse', playOnLoad: true })]} />
    </node>
  </node>
);

/** From this width on, all that a tile tells fits beside its picture. */
const ROOMY = 380;

interface Place {
  /** From the sides of the tile. */
  left?: number;
  right?: number;
  /** From its middle. */
  y: number;
  /** Of the letters, or how large anything else is drawn. */
  size: number;
}

/** A part of a tile that stands elsewhere when the tile is narrow. */
@component('TilePart')
class TilePart extends Component {
  roomy: Place = { y: 0, size: 1 };
  narrow: Place = this.roomy;

  override onLoad(): void {
    this.node.parent!.on('size-changed', this.place, this);
    this.place();
  }

  private place(): void {
    const { node } = this;
    const { y, size, ...sides } = node.parent!.width < ROOMY ? this.narrow : this.roomy;
    const label = this.getComponent(Label);
    if (label) label.fontSize = size;
    else node.scale = size;
    const edges = this.getComponent(Edges)!;
    // With one of the old sides and one of the new ones it would stretch.
    edges.left = edges.right = null;
    Object.assign(edges, sides);
    node.y = y;
  }
}

const at = (roomy: Place, narrow: Place) => ({ with: [part(Edges), part(TilePart, { roomy, narrow })] });

/** A line of text up to the right side of the tile. */
const line = (roomy: Place, narrow: Place) => ({
  align: 'left' as const,
  overflow: 'shrink' as const,
  size: [0, 50] as [number, number],
  ...at({ ...roomy, right: 16 }, { ...narrow, right: 16 }),
});

interface FactsProps {
  /** Behind the names of the nodes, where a tile has several of each. */
  no?: number | '';
  /** The picture of a room; a look of its own has one for all its rooms. */
  picture?: string;
  /** A sign before the number of players, whose text doesn't say what it is. */
  signed?: boolean;
}

/** What a tile tells of a room. In a narrow one the stake and the limits have all of its width, below the rest. */
export const RoomFacts = ({ no = '', picture, signed = false }: FactsProps) => {
  const indent = signed ? 38 : 0;
  return (
    <node with={[fill]}>
      <Sprite
        name="panelSprite"
        src={picture}
        {...at({ left: 14, y: 0, size: 1 }, { left: -18, y: 50, size: 0.6 })}
      />
      <Text
        name={`title${no}`}
        style="heading"
        {...line({ left: 184, y: 66, size: 34 }, { left: 122, y: 68, size: 32 })}
      />
      <Text
        name={`score${no}`}
        style="amount"
        {...line({ left: 242, y: 17, size: 32 }, { left: 78, y: -20, size: 42 })}
      >
        <Caption text="底分" />
      </Text>
      <Text
        name={`limit${no}`}
        style="strong"
        {...line({ left: 242, y: -28, size: 24 }, { left: 78, y: -68, size: 25 })}
      >
        <Caption text="准入" />
      </Text>
      <Text
        name={`count${no}`}
        style="quiet"
        {...line({ left: 184 + indent, y: -70, size: 22 }, { left: 122 + indent, y: 28, size: 22 })}
      >
        {signed ? <Icon icon="friends" width={32} with={[part(Edges, { left: -38 })]} /> : null}
      </Text>
      <Icon
        name={`cup${no}`}
        icon="trophy"
        width={46}
        active={false}
        with={[part(Edges, { right: 16, bottom: 16 })]}
      />
      <Piece
        art="badge"
        name={`tag${no}`}
        size={[118, 42]}
        active={false}
        {...at({ right: -10, y: 99, size: 0.92 }, { left: 6, y: 19, size: 0.92 })}
      >
        <Text name={`tagText${no}`} style="light" bold fontSize={22} at={[0, 2]} />
      </Piece>
    </node>
  );
};

const Caption = ({ text }: { text: string }) => (
  <Text style="quiet" text={text} with={[part(Edges, { left: -58 })]} />
);

/** Stands in the place of the numbers when the tile leads to another game. */
export const WayToGame = () => (
  <Row
    name="way"
    spacing={6}
    active={false}
    anchor={[0, 0.5]}
    {...at({ left: 184, y: -4, size: 1 }, { left: 78, y: -44, size: 1 })}
  >
    <Text style="strong" fontSize={28} text="前往游戏" />
    <Icon icon="play" width={40} />
  </Row>
);
