import { calls } from '#engine';
import { Button, Dialog } from '#kit';
import { CardPage, cardDialog } from './CardPage';
import { userInfo } from './userInfo';

export default (
  <Dialog {...cardDialog} component={userInfo} binds={{ headSprite: 'head' }}>
    <CardPage>
      <Button
        name="btnRecord"
        kind="gold"
        text="战绩详情"
        size={[240, 76]}
        on={calls<userInfo>('onBtnRecord')}
        at={[344, -230]}
      />
    </CardPage>
  </Dialog>
);
