import { ClipPlayer, calls, type NodeProps, part, Sprite, Toggle, ToggleGroup } from '#engine';
import { Button, Column, Icon, nearBar, Page, Piece, RedDot, Text } from '#kit';
import { RoleArt, RoleCards, RoleStage } from '../roles/RolePieces';
import { TABS, type Tab } from './bagConfig';
import { BagRolePanel } from './bagRolePanel';
import type { BagView } from './bagView';
import { BOARD } from './bagView';
import { BagDetailPanel } from './detailPanel';
import type { MessageBoxBag } from './messageBoxBag';
import { Picture, shelves, WELL, Well } from './Shelves';

const CAPTIONS: Record<Tab, string> = {
  Role: '角色',
  DaoJu: '道具',
  ZhuangBan: '头像框',
  BiZhi: '壁纸',
  ZhuoBu: '桌布',
  CardBack: '牌面',
  Tips: '气泡',
};

const TAB: [number, number] = [160, 70];

const Rail = () => (
  <Column
    name="leftBtnList"
    spacing={12}
    size={[TAB[0], WELL.height]}
    at={[-537, WELL.y]}
    with={[part(ToggleGroup)]}
  >
    {TABS.map(tab => (
      <Piece
        art="tab-off"
        name={tab}
        size={TAB}
        with={[part(Toggle, { on: calls<BagView>('onBtnLeft'), greys: false })]}
      >
        <Text style="strong" fontSize={28} color="#6B4A2E" text={CAPTIONS[tab]} />
        <Piece art="tab-on" name="checkmark" size={TAB}>
          <Text style="title" outline="" fontSize={28} text={CAPTIONS[tab]} />
        </Piece>
        <RedDot name="redPoint" at={[72, 28]} />
      </Piece>
    ))}
  </Column>
);

/** Stands where the button was, once the thing is on. */
const InUse = (props: NodeProps) => (
  <node name="inUse" {...props}>
    <Icon icon="check" width={40} at={[-54, 0]} />
    <Text style="heading" fontSize={30} text="使用中" at={[20, 0]} />
  </node>
);

const Roles = () => (
  <Well
    name="ZW_Role_Content"
    size={[WELL.wide, WELL.height]}
    at={[WELL.left + WELL.wide / 2, WELL.y]}
    component={BagRolePanel}
  >
    <RoleCards line="row" scale={1.15} at={[-490, 104]} />
    <Text
      style="quiet"
      text="使用中的角色会陪您出现在个人资料和对局结算中"
      anchor={[0, 0.5]}
      at={[-490, -84]}
    />
    <Button
      name="useBtn"
      kind="gold"
      text="使用"
      size={[260, 80]}
      on={calls<BagRolePanel>('onUseBtn')}
      at={[-258, -196]}
    />
    <InUse at={[-258, -196]} />
    <RoleStage scale={0.8} at={[272, 10]} />
  </Well>
);

const Details = () => (
  <Piece art="panel" name="detailBoard" size={[350, 612]} at={[468, -47]}>
    <node name="detail" component={BagDetailPanel}>
      <RoleArt art="medallion" scale={1.1} at={[0, 164]} />
      <Sprite name="face" size={[132, 132]} at={[0, 164]} />
      <Picture size={[160, 160]} at={[0, 164]} />
      <Text name="detailName" style="heading" size={[300, 46]} at={[0, 22]} />
      <Text name="holding" style="amount" fontSize={24} size={[300, 34]} at={[0, -20]} />
      <Sprite name="rule" color="#DCC592" size={[280, 2]} at={[0, -46]} />
      <Text name="desc" fontSize={22} overflow="wrap" size={[304, 0]} at={[0, -119]} />
      <Text name="hint" style="quiet" overflow="wrap" size={[290, 0]} at={[0, -236]} />
      <Button
        name="btnAct"
        kind="gold"
        size={[260, 80]}
        on={calls<MessageBoxBag>('onBtnUse')}
        at={[0, -236]}
      />
      <InUse at={[0, -236]} />
    </node>
  </Piece>
);

export const BagPage = ({ component }: Pick<NodeProps, 'component'>) => (
  <Page name="Bag" component={component} binds={{ rolePanel: 'ZW_Role_Content' }} title="背包">
    <node name="AniNode" with={[part(ClipPlayer, { defaultClip: 'open' })]}>
      <node name="UI_MAIN_LAYER" with={[nearBar]}>
        <Piece art="panel" name="board" size={[BOARD, 612]} anchor={[0, 0.5]} at={[-643, -47]} />
        <Rail />
        <node name="contents">
          <Roles />
          {shelves}
        </node>
        <Details />
        <Text name="ZW_TXT_PROP_NO" style="quiet" fontSize={26} text="背包里还没有道具" at={[468, -47]} />
      </node>
    </node>
  </Page>
);
