/*
 * Builds the login view that several editions share; the caller hands in the component, the hint
 * and extra children. Buttons, tick box and links all call methods on that component. The marks,
 * the arrow beside the terms, the hint and the developer row are part of the tree from the start
 * but unseen: the hint by opacity 0, the others by being inactive.
 */
import {
  type Clip,
  ClipPlayer,
  type ComponentClass,
  calls,
  type Handler,
  Layout,
  type NodeProps,
  part,
  RichText,
} from '#engine';
import { Button, CheckBox, fill, Icon, Input, labelStyle, Piece, Row, Text, withTap } from '#kit';
import { LoginButton } from './LoginPanelScreen';
import type { LoginView } from './loginView';

/**
 * The keys are percentages of the 0.9 s: 14 to the right at 0.45 s and back at 0 at the end, so
 * the loop closes without a jump.
 */
const nudge: Clip = {
  seconds: 0.9,
  loops: true,
  motions: [{ x: { 0: 0, 50: [14, 'sineInOut'], 100: [0, 'sineInOut'] } }],
};

/**
 * Five buttons with gaps of 20 take 5 × 230 + 4 × 20 = 1230; at the default width of 288 it would
 * be 1520.
 */
const size: [number, number] = [230, 84];

interface Props {
  /**
   * The type admits any component, but the handlers below are methods of LoginView, so the class
   * must have them.
   */
  view: ComponentClass;
  /** Why nobody gets in without the tick. */
  hint: string;
  /**
   * What one edition adds, such as a corner row. It comes before the shared parts in the tree.
   */
  children?: NodeProps['children'];
}

/** The login view. It stands over the whole first scene and takes touches on its buttons alone. */
export const LoginScreen = ({ view, hint, children }: Props) => (
  <node name="loadingUI" component={view} with={[fill]}>
    {children}
    <Row name="topBtnBgNode" spacing={20} at={[0, -137]}>
      <LoginButton
        name="safeLoginBtn"
        kind="gold"
        text="一键登录"
        size={size}
        on={calls<LoginView>('mobuleLogin')}
        mark="ZW_LastLogin_Mobile"
      />
      <LoginButton
        name="wxLoginBtn"
        text="微信登录"
        size={size}
        on={calls<LoginView>('wxLogin')}
        mark="ZW_LastLogin_WeiXin"
      />
      <LoginButton text="苹果登录" size={size} on={calls<LoginView>('iosLogin')} mark="ZW_LastLogin_Apple" />
      <LoginButton
        text="账号登录"
        size={size}
        on={calls<LoginView>('accountLogin')}
        mark="ZW_LastLogin_Userid"
      />
      <LoginButton
        text="游客登录"
        size={size}
        on={calls<LoginView>('guestLogin')}
        mark="ZW_LastLogin_Identify"
      />
    </Row>
    <node name="checkBgNode" at={[0, -243]}>
      <Terms />
      <Icon
        name="tipAniNode"
        icon="play"
        width={52}
        at={[-400, 0]}
        active={false}
        with={[part(ClipPlayer, { clips: { nudge }, playOnLoad: true })]}
      />
    </node>
    <Piece art="panel-dark" name="bgTipsNode" size={[720, 60]} at={[0, -46]} opacity={0}>
      <RichText {...labelStyle('light')} text={hint} />
    </Piece>
    <DeveloperPanel />
  </node>
);

/** The words beside the box belong to it: a tap on them ticks it. */
const Terms = () => (
  <Piece
    art="panel-dark"
    size={[0, 60]}
    with={[part(Layout, { type: 'row', resize: 'container', paddingLeft: 4, paddingRight: 12 })]}
  >
    <CheckBox
      name="checkToggle"
      size={[232, 60]}
      anchor={[32 / 232, 0.5]}
      on={calls<LoginView>('onCheckePrivacyToggle')}
    >
      <Text style="light" text="我已阅读并同意" anchor={[0, 0.5]} at={[32, 0]} />
    </CheckBox>
    <TermsLink text="《用户协议》" on={calls<LoginView>('onProtocoBtn')} />
    <TermsLink text="《隐私政策》" on={calls<LoginView>('onPrivacyBtn')} />
    <Text style="light" text="和" />
    <TermsLink text="《登录协议》" on={calls<LoginView>('onLoginPrivacyBtn')} />
  </Piece>
);

/**
 * The touch area has a fixed size, whatever the length of the text, and its 60 equals the height
 * of the plate. In the row this width also helps to decide how wide the plate grows.
 */
const TermsLink = ({ text, on }: { text: string; on: Handler }) => (
  <Text style="link" text={text} {...withTap({ on }, { size: [146, 60] })} />
);

/** Stays hidden in everything that players get. */
const DeveloperPanel = () => (
  <Row name="ClearStack" spacing={20} at={[0, 320]} active={false}>
    <Input name="EditUserAccout" size={[280, 64]} />
    <Input name="EditUserPwd" size={[280, 64]} />
    <Button text="清本地缓存" size={[230, 64]} on={calls<LoginView>('btnTest')} />
  </Row>
);
