import { calls, Skeleton, Sprite } from '#engine';
import { TableHead } from '#games/common/views/head/index';
import { RESULT_ART } from '#games/common/views/result/index';
import { Button, Layer, Score, Text } from '#kit';
import { SEATS } from '../../model/table/Seating';
import { seatArt } from '../tableArt';
import { BoardColumn } from './BoardColumn';
import { BoxRoomResult } from './BoxRoomResult';
import { bigWinner, winnersGlory } from './puppets';

const columnX = (seat: number): number => (seat - 1.5) * 288;

const Column = ({ seat }: { seat: number }) => (
  <node name={`column_${seat}`} at={[columnX(seat), 0]} active={false} component={BoardColumn}>
    <Sprite name="resultBack" src={`${RESULT_ART}column-win`} at={[0, -2]} />
    <TableHead name="head" width={98} at={[0, 134]} />
    <Sprite name="roomHost" src={seatArt('mark-host')} size={[42, 42]} at={[46, 94]} />
    <Text name="labelNickName" style="strong" size={[210, 34]} at={[0, 44]} />
    <Text name="labelNumid" fontSize={20} at={[0, 15]} />
    {['labelAddScore', 'labelSubScore', 'labelWinLost'].map((name, line) => (
      <Text name={name} fontSize={22} size={[196, 30]} align="left" at={[8, -20 - 30 * line]} />
    ))}
    <Score name="labelTotal" maxWidth={170} scale={1.2} at={[0, -156]} />
    <Skeleton name="bigWinerAni" puppet={bigWinner} />
  </node>
);

export default (
  <Layer name="boxRoomResult" dim={0.97} component={BoxRoomResult}>
    {SEATS.map(seat => (
      <Skeleton
        name={`glory_${seat}`}
        puppet={winnersGlory}
        startAnimation="animation"
        at={[columnX(seat), 0]}
        active={false}
      />
    ))}
    <Sprite src={`${RESULT_ART}banner-win`} at={[0, 318]}>
      <Text style="title" outline="#7A1520" text="总 战 绩" at={[0, 8]} />
    </Sprite>
    {SEATS.map(seat => (
      <Column seat={seat} />
    ))}
    <Text name="labelRule" style="light" fontSize={22} at={[0, -256]} />
    <Button
      name="btnCopyRecord"
      text="复制战绩"
      size={[260, 80]}
      on={calls<BoxRoomResult>('onBtnCopyRecord')}
      at={[-150, -320]}
    />
    <Button
      name="btnBackHall"
      kind="gold"
      text="返回大厅"
      size={[260, 80]}
      on={calls<BoxRoomResult>('onBtnBackHall')}
      at={[150, -320]}
    />
  </Layer>
);
