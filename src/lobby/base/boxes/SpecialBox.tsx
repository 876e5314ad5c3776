import { ClipPlayer, calls, Edges, type NodeProps, type Point, part, type Settings, Sprite } from '#engine';
import {
  Button,
  CheckBox,
  CloseButton,
  fill,
  HostessBust,
  Layer,
  Piece,
  Row,
  ScrollBox,
  Text,
  tipWords,
} from '#kit';
import { PublicConfig } from '../data/publicConfig';
import type { MessageBoxSpecial } from './messageBoxSpecial';

const { BLUE, GREEN, YELLOW } = PublicConfig.COLOR_TYPE;

interface Props {
  component: typeof MessageBoxSpecial;
}

interface PinProps extends NodeProps {
  edges: Settings<Edges>;
  /** What stands at this place of the pin is at the edge. */
  zero: Point;
}

/** Keeps what has a fixed place at the edge of a panel of any size. */
const Pin = ({ edges, zero, children }: PinProps) => (
  <node with={[part(Edges, edges)]}>
    <node at={[-zero.x, -zero.y]}>{children}</node>
  </node>
);

/** From the middle of the box to that of what the hostess says, and how wide that is. */
const [ASIDE, WIDTH] = [80, 400];

const template = {
  size: [188, 80] as [number, number],
  active: false,
  on: calls<MessageBoxSpecial>('onBtnColor'),
};

export const SpecialBox = ({ component }: Props) => {
  const { bundle, closeAt, folder, title, titleAt } = component.art;
  return (
    <Layer name="messageBoxSpecial" component={component} binds={{ sprMask: 'dim' }} dim={0.7}>
      <node name="AniNode" with={[part(ClipPlayer, { defaultClip: 'open', playOnLoad: true })]}>
        <Piece art="panel" name="nodeBg" size={[615, 389]}>
          <node name="nodeTextLabel" with={[fill]}>
            <HostessBust />
            <Text name="txtContent" {...tipWords} fontSize={30} size={[WIDTH, 0]} at={[ASIDE, 60]} />
          </node>
          <node
            name="nodeTextScrollView"
            active={false}
            with={[part(Edges, { left: 0, right: 0, top: 56, bottom: 24 })]}
          >
            <ScrollBox size={[0, 0]} with={[fill]}>
              <Text name="nodeScrollText" fontSize={24} overflow="wrap" align="left" size={[540, 0]} />
            </ScrollBox>
          </node>
          <node name="bottom" with={[part(Edges, { bottom: 36, horizontalCenter: ASIDE })]}>
            <Row name="checkBox" active={false} at={[0, 122]}>
              <CheckBox name="Toggle" on={calls<MessageBoxSpecial>('onCheckBoxCB')} />
              <Text name="txtCheckBox" style="quiet" />
            </Row>
            <Row name="nodeBtn" spacing={20} at={[0, 40]} />
          </node>
          <Pin edges={{ top: -2, horizontalCenter: 0 }} zero={titleAt}>
            <Piece art="panel-title" size={[300, 72]} at={[titleAt.x, titleAt.y]} />
            <Sprite name="picTitle" src={`${bundle}:${folder}/${title}`} at={[titleAt.x, titleAt.y]} />
          </Pin>
          <Pin edges={{ right: 14, top: 14 }} zero={closeAt}>
            <CloseButton at={[closeAt.x, closeAt.y]} />
          </Pin>
        </Piece>
      </node>
      <Button name="btnYellow" kind="gold" {...template} data={YELLOW} />
      <Button name="btnGreen" kind="jade" {...template} data={GREEN} />
      <Button name="btnBlue" kind="jade" {...template} data={BLUE} />
    </Layer>
  );
};
