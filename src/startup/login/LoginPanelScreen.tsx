import { type ComponentClass, calls, Edges, type Handler, type NodeProps, part } from '#engine';
import { Badge, Button, fill, Piece, Row, SignButton, Text, withTap } from '#kit';
import type { LoadingUI } from './loadingUI';

interface PanelProps {
  view: ComponentClass;
  /** The buttons of the corner, besides age notice and repair. */
  corner?: NodeProps['children'];
  binds?: NodeProps['binds'];
  children: NodeProps['children'];
}

/** Login buttons side by side, and the small ones in the upper corner. */
export const LoginPanelScreen = ({ view, binds, corner, children }: PanelProps) => (
  <node name={view.componentName} component={view} binds={binds} with={[fill]}>
    <Row spacing={32} at={[0, -137]}>
      {children}
    </Row>
    <Row spacing={12} with={[part(Edges, { right: 24, top: 72, keepSafe: true })]}>
      {corner}
      <AgeButton />
      <RepairButton />
    </Row>
  </node>
);

interface LoginButtonProps extends NodeProps {
  text: string;
  on: Handler;
  kind?: 'gold' | 'jade';
  /** Name of the mark that says that the player came in here last time. */
  mark?: string;
}

export const LoginButton = ({ mark, size = [288, 92], ...props }: LoginButtonProps) => (
  <Button size={size} {...props}>
    {mark ? <Badge name={mark} text="上次登录" at={[size[0] / 2 - 46, 44]} active={false} /> : null}
  </Button>
);

/** For which age the games are made. */
export const AgeButton = ({ name = 'age16', ...props }: NodeProps) => (
  <node {...withTap({ on: calls<LoadingUI>('onBtnShiLingTips') }, { name, size: [92, 98], ...props })}>
    <Piece art="btn-round" size={[68, 68]} at={[0, 15]}>
      <Text style="number" text="16+" />
    </Piece>
    <Text style="scene" fontSize={22} text="适龄提示" at={[0, -36]} />
  </node>
);

export const RepairButton = (props: NodeProps) => (
  <SignButton icon="refresh" text="修复" on={calls<LoadingUI>('onBtnRepair')} {...props} />
);
