import { type ComponentClass, calls, Edges, type NodeProps, part } from '#engine';
import { Backdrop, Button, fill, Piece, Row, Text, TipDialog, tipButton, tipWords } from '#kit';
import type { FirstScene } from './firstScene';

const quiet = { style: 'scene', bold: false, fontSize: 22 } as const;

interface Props {
  /** The edition's first-scene class. */
  scene: new () => FirstScene;
  /** More of the background, above the lake. */
  background?: NodeProps['children'];
  /** The edition's bar: the node "ProgressNode" with what its class asks for. */
  children: NodeProps['children'];
}

/** The lake at dusk. It stays behind the login view, which hangs its buttons into "LoadingBG". */
export const LoadingScene = ({ scene, background, children }: Props) => (
  <node name="Canvas" component={scene as unknown as ComponentClass}>
    <node name="LoadingBG" with={[fill]}>
      <DuskLake name="bg" />
      {background}
    </node>
    {children}
    <Row name="tips" with={[part(Edges, { bottom: 32, horizontalCenter: 0 })]}>
      <Text {...quiet} text="温馨提示：" />
      <Text {...quiet} name="tipLoadingNode" text="⽆法登⼊时,可以开关下⻜⾏模式" />
    </Row>
    <TipDialog
      name="failure"
      active={false}
      words={<Text {...tipWords} text="登录界面加载失败，请检查网络后重试。" />}
      buttons={<Button kind="gold" text="重试" on={calls<FirstScene>('onBtnRetry')} {...tipButton} />}
    />
  </node>
);

/** The emblem belongs to the sun and grows with it. */
const DuskLake = (props: NodeProps) => (
  <Backdrop picture="bg-login" keepsTop {...props}>
    <Piece art="emblem" size={[360, 360]} at={[0, 181]} />
  </Backdrop>
);

export const SkinProgress = ({ children }: { children?: NodeProps['children'] }) => (
  <node name="ProgressNode" size={[600, 130]} at={[0, -195]}>
    <MaskedBar mask="barMask" />
    {children}
    <Text name="TextProgressBar" style="scene" fontSize={26} text="正在加载...0%" at={[0, 50]} />
    <Text {...quiet} name="TextProgressBar2" text="建议在WIFI网络下，正在更新...0%" at={[0, -46]} />
  </node>
);

interface BarProps extends NodeProps {
  /** Name of the node that is as wide as the filled part. */
  mask: string;
}

export const MaskedBar = ({ mask, ...props }: BarProps) => (
  <Piece art="progress-bg" size={[600, 36]} {...props}>
    <Piece art="progress-fill" name={mask} size={[0, 26]} anchor={[0, 0.5]} at={[-295, 0]}>
      <node name="BarBg" size={[590, 26]} />
    </Piece>
  </Piece>
);
