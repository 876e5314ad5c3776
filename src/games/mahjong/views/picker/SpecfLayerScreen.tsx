import { BlockInput, calls, part } from '#engine';
import { Button, Piece, Row, Text, withTap } from '#kit';
import { getRank, getSuit, isNumberTile, TILE_KINDS, type Tile } from '../../model/tiles/tiles';
import { MjTile } from '../tiles/CardMj';
import { SpecfLayer } from './SpecfLayer';

const COLUMNS = 9;
const HONOURS = ['东风', '南风', '西风', '北风', '红中', '发财', '白板'];

const nameOf = (tile: Tile, place: number): string =>
  isNumberTile(tile)
    ? '一两三四五六七八九'[getRank(tile) - 1] + '万条筒'[getSuit(tile) - 1]
    : HONOURS[place % COLUMNS];

/** Each kind keeps its place, so that nothing moves under the finger when another one runs out. */
const TileButton = ({ tile, place }: { tile: Tile; place: number }) => (
  <Piece
    art="cell"
    name={String(tile)}
    size={[110, 76]}
    at={[((place % COLUMNS) - 4) * 114, 206 - Math.floor(place / COLUMNS) * 80]}
    {...withTap({ on: calls<SpecfLayer>('onBtnMah'), data: tile })}
  >
    <MjTile look={{ pose: 'lie', tile }} scale={0.46} at={[-26, 0]} />
    <Text style="strong" fontSize={22} text={nameOf(tile, place)} at={[24, 0]} />
  </Piece>
);

const Action = (props: Parameters<typeof Button>[0]) => <Button size={[200, 68]} active={false} {...props} />;

export default (
  <node name="specfLayer" component={SpecfLayer}>
    <Piece art="panel" name="board" size={[1090, 560]} at={[0, 50]} active={false} with={[part(BlockInput)]}>
      <node name="specfMahsPanel">
        {TILE_KINDS.map((tile, place) => (
          <TileButton tile={tile} place={place} />
        ))}
      </node>
      <Piece art="input" size={[1022, 106]} at={[0, -132]} />
      <Text name="howTo" style="quiet" at={[0, -132]} />
      <node name="selectedTiles" scale={0.48} at={[0, -118]} />
      <Text name="labelSelectedMahs" style="quiet" fontSize={20} at={[0, -167]} />
      <Row name="specfBtnsLayer" spacingX={24} at={[0, -226]}>
        <Action name="btnHandMah" text="做手牌" on={calls<SpecfLayer>('doHands')} />
        <Action name="btnDanFangMah" text="做单放" on={calls<SpecfLayer>('doDanFang')} />
        <Action name="btnWallMah" text="做牌墙" on={calls<SpecfLayer>('doWall')} />
        <Action name="btnEndSpecf" kind="red" text="结束" on={calls<SpecfLayer>('endSpecf')} />
      </Row>
    </Piece>
    <Action
      name="btnReqSpecf"
      text="请求做牌"
      on={calls<SpecfLayer>('reqSpecf')}
      size={[140, 60]}
      at={[-592, -78]}
    />
  </node>
);
