import { calls, Sprite } from '#engine';
import { Button, Dialog, Piece, Text } from '#kit';
import { ticketArt } from '../tableArt';
import { TicketActLayer } from './TicketActLayer';

export default (
  <Dialog
    name="ticketActLayer"
    component={TicketActLayer}
    title="福利券等你拿"
    size={[820, 500]}
    close={calls<TicketActLayer>('onBtnGetTicket')}
  >
    <node at={[-185, 50]}>
      <Piece art="rays" size={[360, 360]} />
      <Sprite src={ticketArt('ticket-heap')} />
      <Text name="LabelAward" style="red" fontSize={52} at={[105, -80]} />
    </node>
    <node at={[190, 55]}>
      <Text style="heading" text="再玩" at={[0, 90]} />
      <Text name="LabelCnt" style="amount" fontSize={104} />
      <Text style="heading" text="免费拿福利券" at={[0, -90]} />
    </node>
    <Text style="quiet" text="每天24点将清零当天进度哦~" at={[0, -100]} />
    <Button name="btnLeave" text="残忍退出" on={calls<TicketActLayer>('onBtnQuit')} at={[-160, -172]} />
    <Button
      name="btnGetTicket"
      kind="gold"
      text="继续领券"
      on={calls<TicketActLayer>('onBtnGetTicket')}
      at={[160, -172]}
    />
  </Dialog>
);
