import { Curtain, Edges, type Handler, type NodeProps, part, Sprite } from '#engine';
import { art } from './art';
import { LEAVE, RoundButton } from './Button';
import { Cover } from './cover';
import { Layer, TitlePlate, titleWidth } from './Dialog';
import { FitInside } from './fitInside';
import { Icon, Piece } from './Piece';
import { Text } from './Text';

interface MoneyProps extends NodeProps {
  /** One of the icons, or the address of a bundle's own picture. */
  icon: string;
  /** The method that the plus calls; without one there is no plus. */
  on?: Handler;
  data?: unknown;
  width?: number;
  /** Name of the child that shows the amount. */
  label?: string;
}

/** How much of a currency the player has. */
export const Money = ({ icon, on, data, width = 250, label = 'num', ...props }: MoneyProps) => (
  <Piece art="progress-bg" size={[width, 48]} {...props}>
    {icon.includes(':') ? (
      <node size={[56, 56]} at={[-width / 2 + 24, 0]}>
        <Sprite src={icon} with={[part(FitInside)]} />
      </node>
    ) : (
      <Icon icon={icon} width={56} at={[-width / 2 + 24, 0]} />
    )}
    <Text name={label} style="number" text="0" anchor={[0, 0.5]} at={[-width / 2 + 60, 0]} />
    {on ? <RoundButton icon="plus" width={43} on={on} data={data} at={[width / 2 - 24, 0]} /> : null}
  </Piece>
);

interface PageProps extends NodeProps {
  title?: string;
  background?: string;
  /** False for scenery that the green shade behind the bar would dull. */
  shade?: boolean;
  /** The method that the back button calls. */
  back?: Handler;
  help?: Handler;
  /** What the plus signs of the currencies call, with "coin" or "diamond"; without one the currencies are left out. */
  money?: Handler;
}

/** A page over the whole screen. Its bar has the way back, the title, the currencies and help; left and right groups keep to the safe edges. */
export const Page = ({
  title,
  background = 'bg-lobby',
  shade = true,
  back = LEAVE,
  help,
  money,
  children,
  ...props
}: PageProps) => (
  <Layer {...props}>
    <Backdrop picture={background} />
    <Sprite
      name="shade"
      active={shade}
      src={art('shade-top')}
      with={[part(Edges, { left: 0, right: 0, top: 0 })]}
    />
    {children}
    <node name="barLeft" size={[400, 112]} with={[part(Edges, { left: 0, top: 0, keepSafe: true })]}>
      <RoundButton name="btnBack" icon="back" width={76} on={back} at={[-138, 0]} />
      {title ? <TitlePlate text={title} at={[titleWidth(title) / 2 - 80, 0]} /> : null}
    </node>
    <node name="barRight" size={[620, 112]} with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}>
      {money ? <Money name="coin" icon="coin" on={money} data="coin" at={[help ? -187 : -90, 0]} /> : null}
      {money ? (
        <Money
          name="diamond"
          icon="diamond"
          on={money}
          data="diamond"
          width={200}
          at={[help ? 70 : 167, 0]}
        />
      ) : null}
      {help ? <RoundButton name="btnHelp" icon="help" width={76} on={help} at={[248, 0]} /> : null}
    </node>
  </Layer>
);

interface BarProps {
  title: string;
  /** The method that the back button calls. */
  back?: Handler;
}

/** The way back and a page's name in plain letters, where the background has a bar of its own. */
export const PlainBar = ({ title, back = LEAVE }: BarProps) => (
  <node size={[320, 86]} with={[part(Edges, { left: 0, top: 0, keepSafe: true })]}>
    <RoundButton name="btnBack" icon="back" on={back} at={[-99, 0]} />
    <Text style="title" fontSize={40} text={title} anchor={[0, 0.5]} at={[-49, 0]} />
  </node>
);

interface BackdropProps extends NodeProps {
  /** A name in the shared art, or the address of a bundle's own picture. */
  picture: string;
  keepsTop?: boolean;
}

/** A background picture that always covers the screen, whatever its shape. */
export const Backdrop = ({ picture, keepsTop, ...props }: BackdropProps) => (
  <Sprite
    name="background"
    src={picture.includes(':') ? picture : art(picture)}
    {...props}
    with={[part(Cover, { keepsTop }), part(Curtain)]}
  />
);
