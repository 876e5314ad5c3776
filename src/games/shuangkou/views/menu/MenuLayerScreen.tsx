import { calls, type Handler, type NodeProps, Sprite } from '#engine';
import { art, fill, Piece, Row, withTap } from '#kit';
import { Corner } from '../Corner';
import { centreArt } from '../tableArt';
import { Tickets } from '../tickets/TicketButton';
import { MenuLayer } from './MenuLayer';

const MenuButton = ({ icon, on, ...props }: NodeProps & { icon: string; on: Handler }) => (
  <node size={[80, 88]} {...withTap({ on }, props)}>
    <Piece art="btn-round" size={[68, 68]} />
    <Sprite src={icon} size={[46, 46]} />
  </node>
);

export default (
  <node name="menuLayer" with={[fill]} component={MenuLayer}>
    <Corner x="right" y="top">
      <Row name="menuBgLayer" anchor={[1, 0.5]} at={[662, 330]}>
        <node name="bankruptNode" size={[96, 88]} />
        <MenuButton
          name="btnUpRoom"
          icon={centreArt('icon-up')}
          on={calls<MenuLayer>('onBtnUpRoomCB')}
          active={false}
        />
        <MenuButton
          name="btnDisMiss"
          icon={centreArt('icon-dismiss')}
          on={calls<MenuLayer>('onBtnDisMissCB')}
          active={false}
        />
        <MenuButton
          name="btnChangeTable"
          icon={centreArt('icon-change-table')}
          on={calls<MenuLayer>('onBtnChangeTableCB')}
          active={false}
        />
        <MenuButton name="btnSetting" icon={art('icon-settings')} on={calls<MenuLayer>('onBtnSettingCB')} />
        <MenuButton name="btnQuit" icon={centreArt('icon-exit')} on={calls<MenuLayer>('onBtnExitCB')} />
      </Row>
      <Tickets at={[604, 210]} />
    </Corner>
  </node>
);
