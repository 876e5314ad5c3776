import { calls } from '#engine';
import { Dialog, Piece, Tabs, Text } from '#kit';
import { CardPage, cardDialog } from './CardPage';
import { userInfo_commonSkin } from './userInfo';

const pages = { infoToggle: '资料', recordToggle: '战绩' };

export default (
  <Dialog {...cardDialog} component={userInfo_commonSkin} binds={{ headSprite: 'head' }}>
    <Piece art="cell" size={[136, 196]} at={[-572, 150]}>
      <Tabs
        items={pages}
        on={calls<userInfo_commonSkin>('onToggle')}
        vertical
        tab={[112, 78]}
        gap={10}
        at={[0, 2]}
      />
    </Piece>
    <CardPage isSkin>
      <Text name="sexLabel" style="quiet" anchor={[1, 0.5]} at={[460, -230]} />
    </CardPage>
    <node name="recordPage" at={[0, -16]} active={false} />
  </Dialog>
);
