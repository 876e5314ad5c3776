import { calls, Edges, type Layer as Moving, moves, part, Sprite } from '#engine';
import { TableHead } from '#games/common/views/head/index';
import { art, Backdrop, Button, fill, Layer, Piece, RoundButton, Row, Score, Text, TitlePlate } from '#kit';
import { perSeat } from '../../model/config/seats';
import { Loop } from '../result/Loop';
import type { At } from '../tiles/layout';
import { TotalResult } from './TotalResult';
import { TotalScroll } from './TotalScroll';

const { bob, spin, wave } = moves;

const own = (name: string): string => `42092:res/texture/totals/${name}`;

const xOf = (seat: number): number => (seat - 1.5) * 282;

const spark = (at: At, scale: number, every: number): Moving => ({
  art: '42092:res/texture/effects/fx-spark',
  at,
  scale,
  move: wave('scale', 0.3, 1, every),
});

const crowning: Moving[] = [
  { art: art('icon-crown'), at: [0, 196], size: [96, 96], move: bob(3, 2400) },
  spark([-108, 186], 0.9, 1500),
  spark([102, 150], 0.6, 1900),
  spark([94, -50], 0.5, 1300),
];

const Scroll = ({ seat }: { seat: number }) => (
  <node name={`playerHeads_${seat}`} component={TotalScroll} at={[xOf(seat), 10]}>
    <node name="hanging">
      <Sprite src={own('total-scroll')} />
      <Sprite name="winnerBack" src={own('total-scroll-win')} />
      <TableHead name="sprHead" width={116} at={[0, 102]} />
      <Text name="textName" style="strong" size={[184, 40]} at={[0, -24]} />
      <Score name="textScore" maxWidth={190} at={[0, -100]} />
      <node name="sprBigWin">
        <Sprite src={own('ribbon-winner')} scale={0.9} at={[0, 28]} />
        <Text style="strong" fontSize={27} color="#8F2219" text="大赢家" at={[0, 35]} />
        <Loop layers={crowning} />
      </node>
    </node>
  </node>
);

export default (
  <Layer name="totalResult" component={TotalResult}>
    <Backdrop picture="bg-lobby" />
    <Sprite color="#061E1C" opacity={158} with={[fill]} />
    {perSeat(seat => (
      <Loop
        name={`shine_${seat}`}
        at={[xOf(seat), 110]}
        layers={[{ art: art('rays'), size: [820, 820], opacity: 0.8, move: spin(30_000) }]}
      />
    ))}
    {perSeat(seat => (
      <Scroll seat={seat} />
    ))}
    <TitlePlate text="总得分" size={[340, 72]} at={[0, 318]} />
    <Piece art="panel-dark" size={[160, 48]} at={[510, 318]}>
      <Text name="boutNumNode" style="lightStrong" fontSize={24} />
    </Piece>
    <RoundButton
      name="btnBack"
      icon="back"
      width={76}
      on={calls<TotalResult>('onBtnBack')}
      with={[part(Edges, { left: 24, top: 18, keepSafe: true })]}
    />
    {/* As wide without the last button, so that the others stay under the finger. */}
    <Row spacingX={50} size={[820, 80]} at={[0, -297]}>
      <Button name="btnBackMain" text="返回大厅" on={calls<TotalResult>('onBtnBackMain')} size={[240, 80]} />
      <Button name="btnFlow" text="对局流水" on={calls<TotalResult>('onBtnFlow')} size={[240, 80]} />
      <Button
        name="btnContinue"
        kind="gold"
        text="继续游戏"
        on={calls<TotalResult>('onBtnContinue')}
        size={[240, 80]}
      />
    </Row>
  </Layer>
);
