import {
  type Children,
  calls,
  type Handler,
  Mask,
  type NodeProps,
  part,
  ScrollView,
  Skeleton,
  Sprite,
  Button as Tap,
} from '#engine';
import { Badge, Button, Grid, Icon, Piece, RedDot, RoundButton, Text, withTap } from '#kit';
import type { Bag, Bag_commonSkin } from './bag';
import type { Tab } from './bagConfig';
import type { BagView } from './bagView';
import { BagShelf, BagTile } from './shelf';
import { ThingPicture } from './thingPicture';

type Pair = [number, number];

export const Picture = (props: NodeProps) => (
  <node name="picture" {...props} component={ThingPicture}>
    <Sprite name="still" />
    <Skeleton name="animation" />
  </node>
);

/** The sunken ground of a tab. */
export const Well = (props: NodeProps) => <Sprite name="well" src="hall:res/texture/bag/well" {...props} />;

/** The measures of a tab's tiles. Heights count from a tile's middle. */
interface Shape {
  size: Pair;
  columns: number;
  picture: { size: Pair; y: number };
  nameY: number;
  noteY?: number;
  on: Handler;
}

const cell: Shape = {
  size: [156, 172],
  columns: 4,
  picture: { size: [100, 100], y: 18 },
  nameY: -56,
  on: calls<BagView>('onBtnSelect'),
};
const card: Shape = { ...cell, size: [156, 262], picture: { size: [104, 136], y: 48 }, nameY: -42 };
const bubble: Shape = { ...cell, picture: { size: [120, 84], y: 30 }, nameY: -30, noteY: -60 };
const scene: Shape = {
  size: [338, 262],
  columns: 3,
  picture: { size: [310, 172], y: 30 },
  nameY: -76,
  noteY: -106,
  on: calls<Bag | Bag_commonSkin>('onBtnWear'),
};

const Tile = ({ size, picture, nameY, noteY = 0, on }: Shape) => {
  const [right, top] = [size[0] / 2, size[1] / 2];
  return (
    <node name="tile" size={size} component={BagTile}>
      <Piece art="cell" name="ground" size={size} opacity={100} />
      <Piece art="cell" name="thing" size={size} with={[part(Tap, { on, greys: false })]}>
        <Piece art="cell-on" name="select" size={size} />
        <Picture size={picture.size} at={[0, picture.y]} />
        <Text name="thingName" style="strong" fontSize={24} size={[size[0] - 16, 34]} at={[0, nameY]} />
        <Text name="note" style="quiet" fontSize={20} size={[size[0] - 16, 28]} at={[0, noteY]} />
        <Sprite name="line" color="#B52E25" size={[56, 2]} at={[-46, noteY]} />
        <Sprite name="countPlate" src="hall:res/texture/bag/pill" size={[44, 28]} at={[right - 28, -20]}>
          <Text name="count" style="number" fontSize={20} size={[40, 28]} />
        </Sprite>
        <Button name="btn" size={[140, 60]} on={calls<Bag | Bag_commonSkin>('onBtnCardBack')} at={[0, -92]} />
        <Badge name="use" text="使用中" at={[44 - right, top - 18]} />
        <Icon name="suo" icon="lock" width={40} at={[0, picture.y]} />
        <RedDot name="redPoint" at={[right - 10, top - 10]} />
      </Piece>
    </node>
  );
};

/** Leads to the shop's page of such backgrounds. */
const AddTile = ({ page }: { page: string }) => (
  <Piece
    art="tab-off"
    {...withTap(
      { on: calls<Bag | Bag_commonSkin>('onBtnAdd'), data: page },
      { name: 'add', size: scene.size },
    )}
  >
    <RoundButton
      icon="plus"
      width={88}
      on={calls<Bag | Bag_commonSkin>('onBtnAdd')}
      data={page}
      at={[0, 24]}
    />
    <Text style="strong" color="#6B4A2E" text="获取更多" at={[0, -56]} />
  </Piece>
);

const GAP = 11;
export const WELL = { left: -441, width: 684, wide: 1058, height: 562, y: -48 };

function Shelf({ tab, shape, children }: { tab: Tab; shape: Shape; children?: Children }) {
  const width = shape === scene ? WELL.wide : WELL.width;
  const { columns } = shape;
  const size: Pair = [width, WELL.height];
  return (
    <Well
      name={`ZW_${tab}_Content`}
      size={size}
      at={[WELL.left + width / 2, WELL.y]}
      active={false}
      component={BagShelf}
    >
      <ScrollView name="shelf" contentName="tiles" size={size} with={[part(Mask)]}>
        <Grid name="tiles" columns={columns} spacing={GAP} padding={11} alignX="center" size={[width, 0]} />
      </ScrollView>
      <node name="templates" active={false}>
        <Tile {...shape} />
        {children}
      </node>
    </Well>
  );
}

export const shelves = [
  <Shelf tab="DaoJu" shape={cell} />,
  <Shelf tab="ZhuangBan" shape={cell} />,
  <Shelf tab="BiZhi" shape={scene}>
    <AddTile page="bizhi" />
  </Shelf>,
  <Shelf tab="ZhuoBu" shape={scene}>
    <AddTile page="zhuobu" />
  </Shelf>,
  <Shelf tab="CardBack" shape={card} />,
  <Shelf tab="Tips" shape={bubble} />,
];
