/*
 * Draws a row of pills of which one is lit. The index in `captions` is the identity of a pill
 * throughout: it is sent with the tap, and `offer` and `mark` go by it.
 */
import { Button, Component, component, fields, type Handler, type NodeProps } from '#engine';
import { Piece, Row, Text, withTap } from '#kit';

const SIZE: [number, number] = [170, 54];

@component('ExchangePills')
export class PillsView extends fields(Component, { pill: [Button] }) {
  /**
   * Hidden pills keep their index, so the meaning of the others doesn't shift.
   */
  offer(isOffered: (index: number) => boolean): void {
    for (const [i, { node }] of this.pill.entries()) node.active = isOffered(i);
  }

  /**
   * The lit pill can't be tapped, so the current choice isn't requested a second time. An index
   * outside the row leaves no pill lit.
   */
  mark(index: number): void {
    for (const [i, button] of this.pill.entries()) {
      button.interactable = i !== index;
      button.node.find('lit')!.active = i === index;
      button.node.find('unlit')!.active = i !== index;
    }
  }
}

/** Choices side by side on a dark bar. `on` gets the index of the one that was tapped. */
export const Pills = ({
  captions,
  on,
  ...props
}: NodeProps & { captions: readonly string[]; on: Handler }) => (
  <Row spacing={4} component={PillsView} {...props}>
    {captions.map((text, i) => (
      <node {...withTap({ on, data: i, greys: false }, { name: `pill${i}`, size: SIZE })}>
        <Text name="unlit" style="lightStrong" color="#A9E3D3" text={text} />
        <Piece art="tab-on" name="lit" size={SIZE} active={false}>
          <Text style="title" outline="" fontSize={26} text={text} />
        </Piece>
      </node>
    ))}
  </Row>
);
