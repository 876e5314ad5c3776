import { calls, type Node, type NodeProps, Sprite } from '#engine';
import { ScrollViewUtil } from '#framework/lists/scrollViewUtil';
import { Icon, Piece, Text, withTap } from '#kit';
import { moving } from '#lobby/base/offer/index';
import { passArt } from '../art';
import type { Reward } from '../rewards';
import { rivEvivEdavAwardItem } from './rivEvivEdavAwardItem';

export const Slot = (props: NodeProps) => (
  <node component={rivEvivEdavAwardItem} size={[96, 96]} {...props}>
    <Sprite
      name="Sprite_animationAward"
      src="hall:res/texture/daily/slot-glow"
      with={moving('pulse')}
      active={false}
    />
    <Sprite name="Sprite_bg" src={passArt('slot-plain')} />
    <Sprite name="Sprite_bgPremium" src={passArt('slot-gold')} active={false} />
    <node name="Sprite_icon" size={[60, 58]} at={[0, 13]} />
    <Icon name="Sprite_unknown" icon="gift" width={56} at={[0, 10]} active={false} />
    <Text
      name="Label_cnt"
      bold
      fontSize={22}
      outline="#FFFBF0"
      outlineWidth={5}
      size={[92, 30]}
      at={[0, -29]}
    />
    <Piece art="badge" name="Sprite_yj" size={[80, 34]} at={[0, -31]} active={false}>
      <Text name="Label_yj" style="light" bold fontSize={22} size={[72, 30]} at={[0, 2]} />
    </Piece>
    <Icon name="Sprite_lock" icon="lock" width={32} at={[38, 36]} active={false} />
    <Icon name="Sprite_get" icon="check" width={54} at={[0, 8]} active={false} />
    <node
      {...withTap(
        { on: calls<rivEvivEdavAwardItem>('onBtnGetAwardAlone') },
        { name: 'Button_get', size: [96, 96], active: false },
      )}
    />
  </node>
);

/** Fills a list with copies of a slot, so many at a time. */
export function listRewards(
  content: Node,
  slot: Node,
  rewards: Reward[],
  batch: number,
  isPremium = false,
): void {
  ScrollViewUtil.setItemsFrameLoad(slot, content, rewards.length, batch, (item, i) =>
    item.getComponent(rivEvivEdavAwardItem)?.initData(rewards[i], isPremium),
  );
}
