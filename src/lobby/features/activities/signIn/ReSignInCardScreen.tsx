import { calls, RichText } from '#engine';
import { Button, Dialog, Icon, Piece, Row, Text } from '#kit';
import { ReSignInCard } from './reSignInCard';

export default (
  <Dialog name="reSignInCard" component={ReSignInCard} title="补签卡" size={[780, 460]}>
    <Piece art="cell-on" size={[700, 170]} at={[0, 80]}>
      <Icon icon="calendar" width={104} at={[-274, 0]} />
      <Text name="itemTitle" style="strong" fontSize={30} anchor={[0, 0.5]} at={[-204, 26]} />
      <RichText name="desRichText" fontSize={24} anchor={[0, 0.5]} at={[-204, -26]} />
      <Button name="getBtn" text="获得" on={calls<ReSignInCard>('onGetBtn')} size={[170, 72]} at={[244, 0]} />
      <Button
        name="getMax"
        looksOff
        text="获得上限"
        on={calls<ReSignInCard>('onGetMaxBtn')}
        size={[170, 72]}
        at={[244, 0]}
      />
    </Piece>
    <Row at={[0, -52]}>
      <Text text="我的补签卡数量：" />
      <Text name="tipNum" style="amount" fontSize={32} />
    </Row>
    <Button
      name="btnReSign"
      kind="gold"
      text="补签"
      on={calls<ReSignInCard>('onReSignInBtn')}
      at={[0, -146]}
    />
  </Dialog>
);
