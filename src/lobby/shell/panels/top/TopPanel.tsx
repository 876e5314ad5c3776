import { type ComponentClass, calls, Edges, part, Sprite } from '#engine';
import { art, Badge, Icon, Piece, RedDot, RoundButton, Row, Text, withTap } from '#kit';
import { fill } from '#lobby/base/screens/margins';
import { lobbyArt } from '#lobby/features/games/index';
import type { ShopPage } from '#lobby/features/shop/index';
import { EntryButton } from '../EntryButton';
import { topEntries } from '../entries';
import { NAME_WIDTH, type TopPanelView } from './topPanelView';

interface Props {
  view: ComponentClass;
  /** The collection edition has the customer service at the bottom. */
  isCollection?: boolean;
}

/** Shrinks when it gets too long for its place. */
const Line = (props: Parameters<typeof Text>[0]) => <Text align="left" anchor={[0, 0.5]} {...props} />;

const Player = () => (
  <node name="player" size={[340, 112]} with={[part(Edges, { left: 0, top: 0, keepSafe: true })]}>
    <node
      {...withTap(
        { on: calls<TopPanelView>('onGameUserInfoBtn') },
        { name: 'headBg', size: [96, 96], at: [-98, 0] },
      )}
    >
      <Sprite name="headSprite" src="hall:res/texture/public/Head/main_img_face_0" size={[80, 80]} />
      <Piece art="head-frame" size={[96, 96]} />
      <node name="headFrame" scale={0.66} />
      {/* Beside the name, which then has less room. */}
      <Badge name="aiHeadTipNode" text="AI头像" size={[82, 34]} at={[224, 31]} active={false} />
    </node>
    <Line name="nameLabel" style="lightStrong" size={[NAME_WIDTH, 36]} at={[-38, 17]} />
    <Line name="numberLabel" style="light" fontSize={20} color="#A9E3D3" size={[122, 28]} at={[-38, -17]} />
    <node
      {...withTap(
        { on: calls<TopPanelView>('onVipBtn') },
        { name: 'UI_VIP', size: [84, 56], at: [116, -17] },
      )}
    >
      <Sprite name="vipIcon" size={[104, 40]} at={[-214, -26]} scale={0.74} />
      <Text name="vipLabel" style="link" fontSize={20} />
      <RedDot name="UI_VIP_REDPOINT" at={[29, 15]} scale={0.7} active={false} />
    </node>
  </node>
);

interface PlateProps {
  name: string;
  icon: string;
  label: string;
  page: ShopPage;
  width?: number;
}

/** How much the player has; a tap leads to where there is more. */
const Plate = ({ name, icon, label, page, width = 204 }: PlateProps) => (
  <Piece
    art="progress-bg"
    {...withTap({ on: calls<TopPanelView>('onShopBtn'), data: page }, { name, size: [width, 48] })}
  >
    <Icon icon={icon} width={54} with={[part(Edges, { left: -6 })]} />
    <Line name={label} style="number" size={[width - 100, 36]} with={[part(Edges, { left: 52 })]} />
    <RoundButton
      icon="plus"
      width={42}
      on={calls<TopPanelView>('onShopBtn')}
      data={page}
      with={[part(Edges, { right: 3 })]}
    />
  </Piece>
);

/** The offers of the day, then the services. */
const Services = ({ isCollection }: Pick<Props, 'isCollection'>) => (
  <Row
    name="services"
    spacing={isCollection ? -2 : -10}
    alignX="right"
    size={[560, 112]}
    with={[part(Edges, { right: isCollection ? 16 : 8, top: 0, keepSafe: true })]}
  >
    {topEntries(isCollection).map(entry => (
      <EntryButton entry={entry} width={52} height={96} />
    ))}
  </Row>
);

/** The player to the left, what he has beside him, and the services to the right. */
export const TopPanel = ({ view, isCollection }: Props) => (
  <node name="hallTopPanel" component={view} with={[part(Edges, fill)]}>
    <Sprite
      name="shade"
      src={isCollection ? lobbyArt('shade') : art('shade-top')}
      with={[part(Edges, { left: 0, right: 0, top: 0 })]}
    />
    <Player />
    <Row
      name="money"
      spacing={isCollection ? 24 : 12}
      size={[430, 112]}
      with={[part(Edges, { top: 0, left: isCollection ? 376 : 358, keepSafe: true })]}
    >
      <Plate name="coinBg" icon="coin" label="srLabel" page="gold" width={isCollection ? 214 : undefined} />
      <Plate
        name="diamondBg"
        icon="diamond"
        label="ybLabel"
        page="zuanshi"
        width={isCollection ? 186 : undefined}
      />
    </Row>
    <Services isCollection={isCollection} />
  </node>
);
