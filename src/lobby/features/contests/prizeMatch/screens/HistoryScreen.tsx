import { calls, part, Button as Tap } from '#engine';
import { Dialog, Piece, Row, Text } from '#kit';
import { DaJiangSaiHistory } from './daJiangSaiHistory';
import { MatchBoard } from './MatchBoard';
import { MatchRow } from './MatchRow';

const TAB: [number, number] = [114, 56];

export default (
  <Dialog name="daJiangSaiHistory" component={DaJiangSaiHistory} title="历史排行" size={[900, 620]}>
    <Piece
      art="tab-off"
      name="ZW_Date_Node"
      size={TAB}
      active={false}
      with={[part(Tap, { on: calls<DaJiangSaiHistory>('onBtnGetHistory'), greys: false })]}
    >
      <Piece art="tab-on" name="chosen" size={TAB} />
      <Text name="date" style="strong" fontSize={20} size={[100, 32]} />
    </Piece>
    <Row name="days" spacing={7} at={[0, 230]} />
    <MatchBoard height={364} at={[0, -26]} />
    <MatchRow
      name="ZW_SelfInfo_Item"
      active={false}
      at={[0, -248]}
      with={[part(Tap, { on: calls<DaJiangSaiHistory>('onBtnScrollToSelfPos') })]}
    />
  </Dialog>
);
