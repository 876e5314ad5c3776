import { Mask, part, ScrollView } from '#engine';
import { TableHead } from '#games/common/views/head/index';
import { Dialog, Piece, Text } from '#kit';
import { perSeat } from '../../model/config/seats';
import { columnX, FLOW } from './FlowRow';
import { WlRecord } from './WlRecord';

const HEIGHT = 8 * FLOW.row;

export default (
  <Dialog name="wlRecord" component={WlRecord} title="对局流水" size={[880, 620]}>
    <Piece art="cell" size={[FLOW.width + 16, 536]} at={[0, -12]} />
    <Piece art="cell-on" name="ownColumn" size={[FLOW.column - 8, 524]} at={[columnX(0), -12]} />
    <Text style="strong" color="#6B4A2E" text="局数" at={[FLOW.titleX, 186]} />
    {perSeat(seat => (
      <node at={[columnX(seat), 0]}>
        <TableHead name={`HEAD${seat}`} width={64} at={[0, 204]} active={false} />
        <Text name={`NAME${seat}`} style="strong" fontSize={22} size={[FLOW.column - 24, 32]} at={[0, 148]} />
      </node>
    ))}
    <ScrollView size={[FLOW.width, HEIGHT]} at={[0, -44]} with={[part(Mask)]}>
      <node name="content" size={[FLOW.width, 0]} anchor={[0.5, 1]} at={[0, HEIGHT / 2]} />
    </ScrollView>
    <node name="totalItem" at={[0, -240]} />
  </Dialog>
);
