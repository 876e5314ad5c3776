import { calls } from '#engine';
import { Button, Dialog, Row, Text, TitlePlate } from '#kit';
import { MessageBoxTip } from './messageBoxTip';

export default (
  <Dialog
    name="messageBoxTip"
    component={MessageBoxTip}
    binds={{ imgBack: 'dim', closeBtn: 'btnClose' }}
    size={[680, 400]}
  >
    <TitlePlate name="title1" text="温馨提示" at={[0, 198]} />
    <TitlePlate name="title2" text="" at={[0, 198]} active={false} />
    <Text name="content" overflow="wrap" size={[560, 0]} at={[0, 30]} />
    <Row spacing={40} at={[0, -122]}>
      <Button
        name="cancelBtn"
        kind="jade"
        text="取消"
        size={[220, 80]}
        on={calls<MessageBoxTip>('onCancelBtnCB')}
      />
      <Button name="okBtn" kind="gold" text="确定" size={[220, 80]} on={calls<MessageBoxTip>('onOkBtnCB')} />
    </Row>
  </Dialog>
);
