import { type ComponentClass, calls, Edges, part } from '#engine';
import { Button, Grid, Head, Money, Page, Piece, Row, Text, withTap } from '#kit';
import { StorePurses } from '#lobby/base/offer/index';
import type { BoxRoomLayer } from './boxRoomLayer';

interface Props {
  view: ComponentClass;
}

const panel: [width: number, height: number] = [631, 590];
const besideMiddle = (panel[0] + 24) / 2;

const keys = ['1', '2', '3', '4', '5', '6', '7', '8', '9', 'Delete', '0', 'Confirm'];
const captions: Record<string, string> = { Delete: '删除', Confirm: '确定' };

const Key = ({ name }: { name: string }) => (
  <Piece
    art={name === 'Confirm' ? 'tab-on' : 'cell'}
    {...withTap(
      { on: calls<BoxRoomLayer>('onBtnKeyBoard'), data: name },
      { name: `Button_${name}`, size: [174, 92] },
    )}
  >
    <Text
      style={name === 'Confirm' ? 'jade' : 'heading'}
      fontSize={captions[name] ? 30 : 42}
      text={captions[name] ?? name}
    />
  </Piece>
);

const JoinPanel = () => (
  <Piece art="panel" size={panel} at={[besideMiddle, 0]}>
    <Piece art="input" size={[546, 76]} at={[0, 220]}>
      <Text name="hint" style="quiet" fontSize={28} text="请输入6位房间号" />
      <Text name="digits" style="heading" fontSize={48} />
    </Piece>
    <Grid columns={3} spacing={12} size={[546, 404]} at={[0, -42]}>
      {keys.map(name => (
        <Key name={name} />
      ))}
    </Grid>
  </Piece>
);

const OwnPanel = () => (
  <Piece art="panel" size={panel} at={[-besideMiddle, 0]}>
    <Row spacing={34} at={[0, 176]}>
      {[1, 2, 5, 6].map(head => (
        <Head head={head} width={100} />
      ))}
    </Row>
    <Text style="heading" text="约上亲友，同桌对局" at={[0, 70]} />
    <Text style="quiet" text="创建房间后，把6位房间号告诉亲友" at={[0, 22]} />
    <Button
      name="btnCreate"
      kind="gold"
      text="创建房间"
      size={[300, 92]}
      on={calls<BoxRoomLayer>('onBtnCreateBoxRoom')}
      at={[0, -70]}
    />
    <Button
      name="btnRecord"
      text="战绩"
      size={[200, 80]}
      on={calls<BoxRoomLayer>('onBtnRecord')}
      at={[0, -206]}
    />
  </Piece>
);

/** The player's gold and diamonds. */
const Purses = () => (
  <node component={StorePurses} size={[520, 112]} with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}>
    <Money name="coinBg" icon="coin" label="goldLabel" on={calls<BoxRoomLayer>('onBtnGold')} at={[-115, 0]} />
    <Money
      name="diamondBg"
      icon="diamond"
      label="ybLabel"
      on={calls<BoxRoomLayer>('onBtnDiamonds')}
      width={200}
      at={[136, 0]}
    />
  </node>
);

export const BoxRoomPage = ({ view }: Props) => (
  <Page name="boxRoomLayer" component={view} title="亲友房">
    <node with={[part(Edges, { horizontalCenter: 0, top: 112, bottom: 20 })]}>
      <OwnPanel />
      <JoinPanel />
    </node>
    <Purses />
  </Page>
);
