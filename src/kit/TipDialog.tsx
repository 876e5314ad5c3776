import { Component, component, Edges, type NodeProps, part } from '#engine';
import { Row } from './arrange';
import { Dialog } from './Dialog';
import { Piece } from './Piece';

const PANEL: [number, number] = [720, 300];
/** From the middle of the panel to that of what the hostess says. */
const ASIDE = 88;
/** What the title and the buttons need of the panel's height. */
const AROUND = 180;

/** Makes the panel around it higher when one of its texts needs more room. */
@component('RoomForWords')
class RoomForWords extends Component {
  override onLoad(): void {
    for (const text of this.node.children) text.on('size-changed', this.fit, this);
    this.fit();
  }

  private fit(): void {
    const { children, parent } = this.node;
    parent!.height = Math.max(PANEL[1], AROUND + Math.max(...children.map(text => text.height)));
  }
}

/** She leans into a panel from its left edge. */
export const HostessBust = () => (
  <Piece art="mascot-bust" size={[262, 311]} with={[part(Edges, { left: -84, bottom: 7 })]} />
);

/** Large enough to be read at a glance; goes to each text in a `TipDialog`. */
export const tipWords = { fontSize: 32, overflow: 'wrap', size: [470, 0] as [number, number] } as const;

/** Of one or two buttons in a `TipDialog`. */
export const tipButton = { size: [204, 80] as [number, number] };

type Props = Omit<Parameters<typeof Dialog>[0], 'size'> & {
  /** One text, or several of which one is filled. */
  words: NodeProps['children'];
  buttons: NodeProps['children'];
};

/** The hostess tells or asks something. The panel is as high as her words need. */
export const TipDialog = ({ words, buttons, children, ...props }: Props) => (
  <Dialog title="温馨提示" close={null} {...props} size={PANEL}>
    <HostessBust />
    <node with={[part(Edges, { horizontalCenter: ASIDE, verticalCenter: 37 }), part(RoomForWords)]}>
      {words}
    </node>
    <Row spacing={28} with={[part(Edges, { horizontalCenter: ASIDE, bottom: 72 })]}>
      {buttons}
    </Row>
    {children}
  </Dialog>
);
