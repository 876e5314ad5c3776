import { type Prefab, Sprite } from '#engine';
import { Text, withTap } from '#kit';
import type { HuFanRow } from '../../model/rules/winningTiles';
import type { Tile } from '../../model/tiles/tiles';
import { MjTile } from '../tiles/CardMj';
import { type At, TILE } from '../tiles/layout';
import { claimArt } from './puppets';

/** What the popup shows: a list of some width around its middle, and at its head a sign and maybe a total. */
export interface PopupContent {
  kind: 'win' | 'chow' | 'kong';
  width: number;
  items: Prefab[];
  total?: string;
}

const ROW_WIDTH = 120;
const ONE_LINE = 3;
const LINES = [42, -37];
const CHOICE_WIDTH = { chow: 210, kong: 270 };
const CHOICE_SCALE = 0.68;

const WinningTile = ({ row, at }: { row: HuFanRow; at: At }) => (
  <node name="HuFanItem" at={at}>
    <MjTile look={{ pose: 'lie', tile: row.HuFanFace, isWild: row.HuFanCai }} scale={0.5} at={[-28, -2]} />
    <Text
      style="scene"
      fontSize={22}
      color="#FFD45E"
      text={`${row.HuFanNum}番`}
      anchor={[0, 0.5]}
      at={[-1, 15]}
    />
    <Text
      style="scene"
      fontSize={22}
      bold={false}
      text={`${row.HuFanCout}张`}
      anchor={[0, 0.5]}
      at={[-1, -15]}
    />
  </node>
);

export function winningList(rows: readonly HuFanRow[]): PopupContent {
  const perLine = rows.length > ONE_LINE ? Math.ceil(rows.length / 2) : rows.length;
  const jokersLast = [...rows].sort((a, b) => Number(a.HuFanCai) - Number(b.HuFanCai));
  const placeOf = (i: number): At => [
    ((i % perLine) - (perLine - 1) / 2) * ROW_WIDTH,
    rows.length > ONE_LINE ? LINES[Math.floor(i / perLine)] : 0,
  ];
  return {
    kind: 'win',
    width: perLine * ROW_WIDTH,
    items: jokersLast.map((row, i) => <WinningTile row={row} at={placeOf(i)} />),
    total: `总计:${rows.reduce((sum, { HuFanCout }) => sum + HuFanCout, 0)}张`,
  };
}

export const anyTileWins = ({ HuFanNum }: HuFanRow): PopupContent => ({
  kind: 'win',
  width: 400,
  items: [
    <Text style="title" fontSize={40} text={`爆头 ${HuFanNum}番`} at={[0, 28]} />,
    <Text style="scene" fontSize={28} text="摸任意一张牌可胡" at={[0, -32]} />,
  ],
});

const Choice = ({
  tiles,
  index,
  size,
  x,
}: {
  tiles: readonly Tile[];
  index: number;
  size: At;
  x: number;
}) => (
  <node name={`choice${index}`} at={[x, 0]} size={size} {...withTap({ on: 'onChoice', data: index }, {})}>
    {tiles.map((tile, i) => (
      <MjTile
        look={{ pose: 'lie', tile }}
        scale={CHOICE_SCALE}
        at={[(i - (tiles.length - 1) / 2) * TILE.width * CHOICE_SCALE, 0]}
      />
    ))}
  </node>
);

export function choiceList(kind: 'chow' | 'kong', choices: readonly (readonly Tile[])[]): PopupContent {
  const width = CHOICE_WIDTH[kind];
  return {
    kind,
    width: width * choices.length,
    items: choices.map((tiles, i) => (
      <Choice tiles={tiles} index={i} size={[width, 150]} x={(i - (choices.length - 1) / 2) * width} />
    )),
  };
}

export const HEAD_WIDTH = 116;
const HEIGHT = 168;

export const Popup = ({ kind, width, items, total }: PopupContent) => (
  <node name="popup">
    <Sprite name="MjFanRight" src={claimArt('popup-plate')} size={[width, HEIGHT]} />
    <node name="MjFanLeft" at={[-width / 2 - HEAD_WIDTH / 2 + 2, 0]}>
      <Sprite src={claimArt('popup-head')} />
      <Sprite name="typeIcon" src={claimArt(`popup-${kind}`)} at={[0, total ? 20 : 0]} />
      {total && (
        <Text name="totalLable" style="scene" fontSize={20} text={total} size={[108, 30]} at={[0, -62]} />
      )}
    </node>
    {items}
  </node>
);
