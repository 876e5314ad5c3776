import { calls, type Handler, type NodeProps, part, Button as Tap } from '#engine';
import { Icon, Piece } from './Piece';
import { Text } from './Text';

export interface TapProps {
  /** Name of the view's method that a tap calls, with (touch, data). */
  on?: Handler;
  data?: unknown;
  interactable?: boolean;
  /** Grey too, but a tap on it tells why. */
  looksOff?: boolean;
  /** False keeps its colours while it takes no taps. */
  greys?: boolean;
}

interface Props extends NodeProps, TapProps {
  /** One gold button on a screen at the most; red for what costs or ends something. */
  kind?: 'gold' | 'jade' | 'red';
  text?: string;
  icon?: string;
}

/** A text button. Its caption is the child "Label". */
export const Button = ({ kind = 'jade', text = '', icon, ...props }: Props) => {
  const [width, height] = props.size ?? [270, 80];
  const font = Math.max(20, Math.round(height * 0.36));
  const shift = icon ? height * 0.3 : 0;
  return (
    <Piece art={`btn-${kind}`} size={[width, height]} {...tappable(props)}>
      {icon ? <Icon icon={icon} width={height * 0.6} at={[-width / 2 + height * 0.62, 2]} /> : null}
      <Text
        name="Label"
        style={kind}
        text={text}
        fontSize={font}
        size={[width - height * 0.6 - 2 * shift, font * 1.5]}
        at={[shift, height * 0.03]}
      />
      {props.children}
    </Piece>
  );
};

interface RoundProps extends NodeProps, TapProps {
  icon: string;
  width?: number;
}

/** A sign on a round jade button, such as back, close, plus and help. */
export const RoundButton = ({ icon, width = 72, ...props }: RoundProps) => (
  <Piece art="btn-round" size={[width, width]} {...tappable(props)}>
    <Icon icon={icon} width={width * 0.58} />
    {props.children}
  </Piece>
);

interface NamedRoundProps extends NodeProps, TapProps {
  icon: string;
  text: string;
  /** Of the name. */
  outline?: string;
}

/** A round button with its name below it, which takes taps too. */
export const NamedRoundButton = ({ icon, text, outline, ...props }: NamedRoundProps) => (
  <node size={[88, 104]} anchor={[0.5, 0.65]} {...tappable(props)}>
    <Piece art="btn-round" size={[68, 68]} />
    <Icon icon={icon} width={40} />
    <Text style="scene" {...(outline && { outline })} fontSize={22} text={text} at={[0, -52]} />
    {props.children}
  </node>
);

/** What the ways out of a dialog and of a page call. */
export const LEAVE = calls<{ onBtnClose(): void }>('onBtnClose');

export const CloseButton = (props: Partial<RoundProps>) => (
  <RoundButton icon="close" name="btnClose" on={LEAVE} {...props} />
);

interface SignProps extends NodeProps, TapProps {
  icon: string;
  text: string;
  width?: number;
}

/** A large icon with its name below it, standing straight on the scene. */
export const SignButton = ({ icon, text, width = 68, ...props }: SignProps) => (
  <node size={[Math.max(88, width), width + 30]} {...tappable(props)}>
    <Icon icon={icon} width={width} at={[0, 15]} />
    <Text name="Label" style="scene" fontSize={22} text={text} at={[0, -width / 2 - 2]} />
    {props.children}
  </node>
);

interface PriceProps extends Omit<Props, 'text' | 'icon'> {
  price: string;
  /** The icon of the currency; money has none. */
  currency?: string;
}

/** What a thing costs, to be tapped. The price is the child "price". */
export const PriceButton = ({ price, currency, kind = 'jade', ...props }: PriceProps) => {
  const [width, height] = props.size ?? [200, 68];
  return (
    <Piece art={`btn-${kind}`} size={[width, height]} {...tappable(props)}>
      {currency ? <Icon icon={currency} width={height * 0.62} at={[-width * 0.26, 2]} /> : null}
      <Text
        name="price"
        style={kind}
        text={price}
        fontSize={height * 0.4}
        size={[width * (currency ? 0.55 : 0.8), height * 0.6]}
        at={[currency ? width * 0.1 : 0, 2]}
      />
    </Piece>
  );
};

/** The node's own settings with a tap added to its components. */
export function withTap(tap: TapProps, { children: _, ...props }: NodeProps = {}): NodeProps {
  return { ...props, with: [part(Tap, tap), ...(props.with ?? [])] };
}

/** The same from all that a button was given. Whether it greys goes first, for the next ones turn it grey. */
function tappable({ greys, on, data, interactable, looksOff, ...props }: NodeProps & TapProps): NodeProps {
  return withTap({ greys, on, data, interactable, looksOff }, props);
}
