import { Edges, part, Sprite } from '#engine';
import { art, Icon, Text } from '#kit';
import { HOSTESS, margin } from '#lobby/base/screens/margins';
import { lobbyArt } from '#lobby/features/games/index';

/** Greets the player until the marquee runs over it. */
export const NoticeStrip = ({ isCollection }: { isCollection?: boolean }) => (
  <Sprite
    src={isCollection ? lobbyArt('notice') : art('panel-dark')}
    name="notice"
    size={[0, isCollection ? 38 : 44]}
    with={[
      part(Edges, {
        left: isCollection ? HOSTESS : margin.left,
        right: margin.edge,
        top: margin.top,
        keepSafe: true,
      }),
    ]}
  >
    <node with={[part(Edges, { left: 0 })]}>
      <Icon icon="sound" width={32} at={[28, 0]} />
      <Text
        style="light"
        fontSize={22}
        text="欢迎来到牌室！每日签到可领取金币，祝您玩得开心。"
        anchor={[0, 0.5]}
        at={[56, 0]}
      />
    </node>
  </Sprite>
);
