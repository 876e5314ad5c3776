/*
 * Builds the pieces that the places showing roles share: art, quality mark, cards, stage and skill
 * icon. The markup only lays out named nodes; `QualityMark`, `RoleCardItem` and `RoleCardPanel`
 * fill them in later by those names, so a name changed here must change in the component's fields
 * too. `RoleCards` keeps one card in an inactive template, which its panel hands to `showRows`
 * together with the number of cards wanted.
 */
import { calls, Layout, Mask, type NodeProps, part, Sprite } from '#engine';
import { DarkPlate, Icon, Piece, RedDot, Text, withTap } from '#kit';
import { Figure } from './Figure';
import { ROLE_ART } from './figures';
import { QualityMark } from './qualityMark';
import { RoleCardItem, RoleCardPanel } from './roleCardItem';
import type { StoreRolePanel } from './sale/storeRolePanel';
import type { roleLayer } from './screen/roleLayer';

/**
 * The props are spread last, so a caller can replace the name, which is otherwise that of the art.
 * `Quality` does so to call its art "plate", whichever quality is shown.
 */
export const RoleArt = ({ art, ...props }: NodeProps & { art: string }) => (
  <Sprite name={art} src={ROLE_ART + art} {...props} />
);

export const Quality = (props: NodeProps) => (
  <node name="quality" size={[88, 44]} {...props} component={QualityMark}>
    <RoleArt art="quality-1" name="plate" />
    <Text name="word" style="scene" fontSize={22} outlineWidth={4} at={[0, 1]} />
  </node>
);

/**
 * Later children lie over earlier ones, so the front and the marks cover the portrait. The
 * portrait, 356 high and moved down by 74, reaches from 104 to -252, while the mask shows 96 to
 * -96: the upper part of the figure. The tap carries the id that `setCardInfo` puts on the button.
 */
const Card = () => (
  <node
    {...withTap({ on: calls<StoreRolePanel | roleLayer>('onSelectBtn') }, { name: 'card', size: [188, 232] })}
    component={RoleCardItem}
  >
    <RoleArt art="role-card-jade" name="ground" />
    <node size={[180, 192]} at={[0, 16]} with={[part(Mask)]}>
      <Sprite name="portrait" size={[259, 356]} at={[0, -74]} />
    </node>
    <RoleArt art="role-card-front" />
    <RoleArt art="role-card-on" name="chosen" />
    <Text name="roleName" style="title" fontSize={28} at={[0, -90]} />
    <DarkPlate name="note" size={[124, 30]} at={[0, -54]}>
      <Text name="noteText" style="number" fontSize={20} size={[112, 28]} />
    </DarkPlate>
    <Quality at={[-50, 106]} />
    <Piece art="badge" size={[90, 38]} at={[50, 106]}>
      <Text name="badgeText" style="light" bold fontSize={20} size={[78, 28]} at={[0, 2]} />
    </Piece>
    <Icon icon="lock" name="lock" width={44} at={[68, 100]} />
    <RedDot name="redPoint" at={[80, -68]} />
  </node>
);

/** The roles' cards, in a line that sets out from its anchor. */
export const RoleCards = ({ line, ...props }: NodeProps & { line: 'row' | 'column' }) => (
  <node name="roleCardPanel" {...props} component={RoleCardPanel}>
    <node
      name="cardList"
      size={[188, 232]}
      anchor={line === 'row' ? [0, 0.5] : [0.5, 1]}
      with={[part(Layout, { type: line, resize: 'container', spacing: 26 })]}
    />
    <node name="template" active={false}>
      <Card />
    </node>
  </node>
);

/** A role on a lotus leaf before a moon window; about 580 x 720 unless it is scaled. */
export const RoleStage = ({ children, ...props }: NodeProps) => (
  <node name="stage" {...props}>
    <RoleArt art="moon-window" scale={0.96} at={[0, 8]} />
    <RoleArt art="stage" name="leaf" scale={0.94} at={[0, -292]} />
    <Figure scale={0.92} />
    {children}
  </node>
);

/** A skill's picture, the child "icon". */
export const SkillIcon = ({ src, ...props }: NodeProps & { src?: string }) => (
  <node size={[100, 100]} {...props}>
    <RoleArt art="medallion" scale={0.5} />
    <Sprite name="icon" src={src} size={[68, 68]} at={[0, 3]} />
  </node>
);
