/*
 * Builds the lobby's top bar over a shade that stretches across the screen: three groups, pinned
 * left, middle and right, under one node with the caller's view. The name, the number and the two
 * amounts are left without values here; their node names are what a view can find them by.
 * Positions count from each group's centre, so a new width means new offsets: the diamond bar, 200
 * wide at 141, ends at 141 + 100 = 241, which is half the money group's 482. Only the settings
 * button has a handler of its own; the other taps go to onComingSoon.
 */
import { type ComponentClass, Edges, part, Sprite } from '#engine';
import { art, Money, Piece, SignButton, Text, withTap } from '#kit';
import { fill } from './margins';

interface Props {
  view: ComponentClass;
}

/** The player to the left, his money in the middle, the services to the right. */
export const TopPanel = ({ view }: Props) => (
  <node name="hallTopPanel" component={view} with={[part(Edges, fill)]}>
    <Sprite name="shade" src={art('shade-top')} with={[part(Edges, { left: 0, right: 0, top: 0 })]} />
    <node name="player" size={[400, 112]} with={[part(Edges, { left: 0, top: 0, keepSafe: true })]}>
      <node {...withTap({ on: 'onComingSoon' }, { name: 'headBg', size: [96, 96], at: [-128, 0] })}>
        <Piece art="head-1" name="headSprite" size={[80, 80]} />
        <Piece art="head-frame" size={[96, 96]} />
      </node>
      <Text name="nameLabel" style="lightStrong" anchor={[0, 0.5]} at={[-68, 16]} />
      <Text
        name="numberLabel"
        style="light"
        fontSize={20}
        color="#A9E3D3"
        anchor={[0, 0.5]}
        at={[-68, -17]}
      />
    </node>
    <node name="money" size={[482, 112]} with={[part(Edges, { top: 0, horizontalCenter: 4 })]}>
      <Money name="coinBg" icon="coin" label="srLabel" on="onComingSoon" at={[-116, 0]} />
      <Money name="diamondBg" icon="diamond" label="ybLabel" on="onComingSoon" width={200} at={[141, 0]} />
    </node>
    <node name="services" size={[300, 112]} with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}>
      <SignButton name="feedback" icon="service" text="客服" width={60} on="onComingSoon" at={[-90, 0]} />
      <SignButton name="mailBtn" icon="mail" text="邮件" width={60} on="onComingSoon" at={[2, 0]} />
      <SignButton name="settingBtn" icon="settings" text="设置" width={60} on="onSettingBtn" at={[94, 0]} />
    </node>
  </node>
);
