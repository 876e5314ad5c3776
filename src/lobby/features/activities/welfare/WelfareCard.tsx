import { calls, type Handler, Sprite } from '#engine';
import { Badge, Button, DarkPlate, RedDot, Text, withTap } from '#kit';
import { Done } from '#lobby/base/tasks/index';
import type { CardName, CardState } from './cards';
import type { FuLiLayer } from './fuLiLayer';

const KINDS: Record<CardName, { title: string; on: Handler; action?: string }> = {
  'sign-in': { title: '每日签到', on: calls<FuLiLayer>('onBtnSign') },
  relief: { title: '救济金', on: calls<FuLiLayer>('onBtnBroken') },
  'video-gold': { title: '免费金币', on: calls<FuLiLayer>('onBtnVideo'), action: '观看' },
  'video-diamond': { title: '免费钻石', on: calls<FuLiLayer>('onBtnVideoDiamond'), action: '观看' },
  thanks: { title: '回馈礼包', on: calls<FuLiLayer>('onBtnHuiKuiAct') },
  hourly: { title: '整点福利', on: calls<FuLiLayer>('onBtnHourAward') },
  return: { title: '回归献礼', on: calls<FuLiLayer>('onBtnNatureBack') },
  portrait: { title: '智能头像', on: calls<FuLiLayer>('onBtnAiHead'), action: '前往' },
  subsidy: { title: '新人补助', on: calls<FuLiLayer>('onBtnXinRenBuZhu') },
};

/** All of it takes a tap, also when there is nothing to claim. */
export function WelfareCard({ card, isDone, name, count, red }: CardState & { card: CardName }) {
  const { title, on, action = '领取' } = KINDS[card];
  const kind = card === 'sign-in' ? 'gold' : 'jade';
  return (
    <node {...withTap({ on }, { name: card, size: [228, 274] })}>
      <Sprite src={`hall:res/texture/welfare/welfare-${card}`} scale={0.94}>
        <Text style="title" outline="" fontSize={28} text={title} at={[0, -31]} />
        {name ? (
          <DarkPlate size={[170, 34]} at={[0, 14]}>
            <Text style="number" fontSize={22} text={name} size={[150, 30]} />
          </DarkPlate>
        ) : null}
        {count ? <Badge text={count} at={[28, 122]} /> : null}
        {red && red > 0 ? <RedDot count={red} at={[92, 126]} /> : null}
        {isDone ? (
          <Done at={[0, -94]} />
        ) : (
          <Button kind={kind} text={action} on={on} size={[176, 66]} at={[0, -94]} />
        )}
      </Sprite>
    </node>
  );
}
