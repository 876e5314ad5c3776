import { BlockInput, calls, Edges, type Handler, type NodeProps, part, RichText, Sprite } from '#engine';
import { DoubleCardButton } from '#games/common/views/doubleCard/index';
import { art, Button, DarkPlate, fill, Piece, RedDot, Row, Text, withTap } from '#kit';
import { MjTile } from '../tiles/CardMj';
import { LAYOUT } from '../tiles/layout';
import { BtnLayer } from './BtnLayer';
import { StartButtons } from './StartButtons';
import { TableFacts } from './TableFacts';
import { MENU_Y, TableMenu } from './TableMenu';

const own = (name: string): string => `42092:res/texture/buttons/${name}`;

const { buttons, joker, jokerPlate } = LAYOUT;

type SignProps = NodeProps & { sign: string; on: Handler };

const Round = ({ sign, on, ...props }: SignProps) => (
  <Piece art="btn-round" size={[72, 72]} {...withTap({ on }, props)}>
    <Sprite src={sign} size={[44, 44]} />
    {props.children}
  </Piece>
);

const Facts = () => (
  <node name="facts" component={TableFacts}>
    <Piece art="panel-dark" name="wallPlate" size={[124, 88]} at={LAYOUT.wallCount} active={false}>
      <Text style="light" fontSize={20} color="#A9E3D3" text="余牌" at={[0, 21]} />
      <Text name="leftNum" style="number" fontSize={36} color="#FFE49A" text="0" at={[0, -13]} />
    </Piece>
    <node name="jokerSpr" active={false}>
      <Sprite src={own('joker-plate')} at={jokerPlate}>
        <Text style="number" fontSize={24} lineHeight={28} text={'财\n神'} at={[-33, 2]} />
      </Sprite>
      <MjTile name="joker_spr" look={{ pose: 'back' }} at={joker.at} scale={joker.scale} />
    </node>
    <node name="boxGameInfo" at={LAYOUT.roundCounter} active={false}>
      <RichText name="boxGameCount" fontSize={20} active={false} />
    </node>
  </node>
);

const Wide = (props: Parameters<typeof Button>[0]) => <Button size={[240, 80]} active={false} {...props} />;

const BetweenHands = () => (
  <Row name="startButtons" component={StartButtons} spacingX={32} at={buttons.start}>
    <Wide name="backHallBtn" text="返回大厅" on={calls<StartButtons>('onBackHall')} />
    <Wide name="changeTabelBtn" text="换桌" on={calls<StartButtons>('onBtnChangeTable')} />
    <Wide
      name="shareBtn"
      text="邀请好友"
      icon="share"
      size={[270, 80]}
      on={calls<StartButtons>('onBtnShare')}
    />
    <Wide name="copyBtn" size={[270, 80]} on={calls<StartButtons>('onBtnCopyPassword')}>
      <Sprite src={own('icon-copy')} size={[48, 48]} at={[-85, 2]} />
      <Text style="jade" fontSize={29} text="复制房号" at={[24, 2]} />
    </Wide>
    <Wide name="startBtn" kind="gold" text="开始游戏" on={calls<StartButtons>('onBtnStartGame')} />
  </Row>
);

const MenuItem = ({ sign, on, text, ...props }: SignProps & { text: string }) => (
  <node size={[200, 76]} {...withTap({ on }, props)}>
    <Sprite src={sign} size={[48, 48]} at={[-52, 0]} />
    <Text style="lightStrong" fontSize={30} text={text} at={[26, 0]} />
  </node>
);

const Rule = ({ y }: { y: number }) => <Sprite color="#FFE49A" opacity={50} size={[170, 2]} at={[0, y]} />;

const fullWidth = part(Edges, { left: 0, right: 0 });

/** It lies over the hand, and goes on below it where the screen is higher than the table. */
const AutoPlayCover = () => (
  <node name="trustLayer" active={false} with={[fill]}>
    <Sprite
      src={own('auto-cover')}
      opacity={200}
      size={[0, 200]}
      at={[0, -288]}
      with={[fullWidth, part(BlockInput)]}
    />
    <Sprite color="#061E1C" opacity={172} size={[0, 400]} at={[0, -588]} with={[fullWidth]} />
    <Button
      name="cancelTrustBtn"
      kind="gold"
      text="取消托管"
      on={calls<TableMenu>('onBtnCancelTrust')}
      at={[0, -304]}
    />
  </node>
);

const Menu = () => (
  <node name="menu" component={TableMenu} with={[fill]}>
    <AutoPlayCover />
    <node
      name="menuLayerBg"
      active={false}
      {...withTap({ on: calls<TableMenu>('onBtnMenu') }, { with: [fill] })}
    />
    <node name="menuLayer" at={[0, MENU_Y.closed]} active={false}>
      <DarkPlate size={[216, 248]} at={[550, 114]} with={[part(BlockInput)]}>
        <Piece art="panel-dark" with={[fill]} />
        <MenuItem
          name="settingBtn"
          sign={art('icon-settings')}
          text="设置"
          on={calls<TableMenu>('onBtnSetting')}
          at={[0, 78]}
        />
        <Rule y={39} />
        <MenuItem name="ruleBtn" sign={art('icon-help')} text="规则" on={calls<TableMenu>('onBtnRule')} />
        <Rule y={-39} />
        <MenuItem
          name="trustBtn"
          sign={own('icon-auto')}
          text="托管"
          on={calls<TableMenu>('onBtnTrust')}
          at={[0, -78]}
        />
      </DarkPlate>
    </node>
    <Round name="menuBtn" sign={own('icon-menu')} on={calls<TableMenu>('onBtnMenu')} at={buttons.menu} />
  </node>
);

export default (
  <node name="btnLayer" component={BtnLayer} with={[fill]}>
    <Facts />
    <Round
      name="flowBtn"
      sign={own('icon-flow')}
      on={calls<BtnLayer>('onBtnFlow')}
      at={buttons.flow}
      active={false}
    />
    <node name="rightBtnNode">
      <Round
        name="recordBtn"
        sign={own('icon-rules')}
        on={calls<BtnLayer>('onBtnRecord')}
        at={buttons.rules}
      />
      <Round name="exitBtn" sign={own('icon-exit')} on={calls<BtnLayer>('onBtnExit')} at={buttons.exit} />
      <Round name="talkBtn" sign={art('icon-chat')} on={calls<BtnLayer>('onBtnTalk')} at={buttons.chat}>
        <RedDot name="Sprite_red" at={[24, 26]} active={false} />
      </Round>
      <Sprite
        name="tingBtn"
        src={own('btn-waiting')}
        size={[72, 72]}
        active={false}
        {...withTap({ on: calls<BtnLayer>('onBtnTing') }, { at: buttons.ting })}
      />
    </node>
    <BetweenHands />
    <DoubleCardButton at={buttons.doubleCard} />
    <node name="bankruptNode" at={buttons.bankrupt} />
    <Menu />
  </node>
);
