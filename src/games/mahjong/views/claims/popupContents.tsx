import { calls, type Prefab, Sprite } from '#engine';
import { Text, withTap } from '#kit';
import type { HuFanRow } from '../../model/rules/winningTiles';
import type { Tile } from '../../model/tiles/tiles';
import { MjTile } from '../tiles/CardMj';
import { type At, TILE } from '../tiles/layout';
import type { CardMjFan } from './CardMjFan';
import { claimArt } from './puppets';

/** What the popup shows: a list of some width around its middle, and at its head a sign and maybe a total. */
export interface PopupContent {
  kind: 'win' | 'chow' | 'kong';
  width: number;
  height: number;
  items: Prefab[];
  total?: string;
}

/** A low popup leaves the first line of the own discards free. */
const HEIGHT = { low: 92, full: 168 };
const CHOICE_WIDTH = { chow: 210, kong: 270 };
const CHOICE_SCALE = 0.68;

/** How the winning tiles stand in a line that has room for them, and in one of up to `MOST_IN_LINE`. */
const ROOMY = { step: 120, margin: 0, tile: 0.5, fontSize: 22 };
const TIGHT = { step: 90, margin: 7, tile: 0.42, fontSize: 20 };
const MOST_ROOMY = 9;
const MOST_IN_LINE = 13;
const ONE_LINE = 3;
const LINE = 79;

const WinningTile = ({ row, look, at }: { row: HuFanRow; look: typeof ROOMY; at: At }) => (
  <node name="HuFanItem" at={at}>
    <MjTile
      look={{ pose: 'lie', tile: row.HuFanFace, isWild: row.HuFanCai }}
      scale={look.tile}
      at={[-6 - (look.tile * TILE.width) / 2, -2]}
    />
    <Text
      style="scene"
      fontSize={look.fontSize}
      color="#FFD45E"
      text={`${row.HuFanNum}番`}
      anchor={[0, 0.5]}
      at={[-1, 15]}
    />
    <Text
      style="scene"
      fontSize={look.fontSize}
      bold={false}
      text={`${row.HuFanCout}张`}
      anchor={[0, 0.5]}
      at={[-1, -15]}
    />
  </node>
);

export function winningList(rows: readonly HuFanRow[]): PopupContent {
  const lines = rows.length <= ONE_LINE ? 1 : Math.max(2, Math.ceil(rows.length / MOST_IN_LINE));
  const perLine = Math.ceil(rows.length / lines);
  const look = perLine > MOST_ROOMY ? TIGHT : ROOMY;
  const jokersLast = [...rows].sort((a, b) => Number(a.HuFanCai) - Number(b.HuFanCai));
  const placeOf = (i: number): At => [
    ((i % perLine) - (perLine - 1) / 2) * look.step,
    ((lines - 1) / 2 - Math.floor(i / perLine)) * LINE + 2,
  ];
  return {
    kind: 'win',
    width: perLine * look.step + 2 * look.margin,
    height: lines === 1 ? HEIGHT.low : HEIGHT.full + (lines - 2) * LINE,
    items: jokersLast.map((row, i) => <WinningTile row={row} look={look} at={placeOf(i)} />),
    total: `总计:${rows.reduce((sum, { HuFanCout }) => sum + HuFanCout, 0)}张`,
  };
}

export const anyTileWins = ({ HuFanNum }: HuFanRow): PopupContent => ({
  kind: 'win',
  width: 400,
  height: HEIGHT.low,
  items: [
    <Text style="title" fontSize={34} text={`爆头 ${HuFanNum}番`} at={[0, 18]} />,
    <Text style="scene" text="摸任意一张牌可胡" at={[0, -22]} />,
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
  <node
    name={`choice${index}`}
    at={[x, 0]}
    size={size}
    {...withTap({ on: calls<CardMjFan>('onChoice'), data: index })}
  >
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
    height: HEIGHT.full,
    items: choices.map((tiles, i) => (
      <Choice tiles={tiles} index={i} size={[width, 150]} x={(i - (choices.length - 1) / 2) * width} />
    )),
  };
}

export const HEAD_WIDTH = 116;

export function Popup({ kind, width, height, items, total }: PopupContent) {
  const isLow = height === HEIGHT.low;
  return (
    <node name="popup">
      <Sprite name="MjFanRight" src={claimArt('popup-plate')} size={[width, height]} />
      <node name="MjFanLeft" at={[-width / 2 - HEAD_WIDTH / 2 + 2, 0]}>
        <Sprite src={claimArt('popup-head')} size={[HEAD_WIDTH, height]} />
        <Sprite
          name="typeIcon"
          src={claimArt(`popup-${kind}`)}
          scale={isLow ? 0.64 : 1}
          at={[0, total ? (isLow ? 13 : 24) : 0]}
        />
        {total && (
          <Text
            name="totalLable"
            style="scene"
            fontSize={20}
            text={total}
            size={[108, 30]}
            at={[0, isLow ? -30 : 22 - height / 2]}
          />
        )}
      </node>
      {items}
    </node>
  );
}
