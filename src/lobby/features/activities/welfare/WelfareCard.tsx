import { calls, type Handler, Sprite } from '#engine';
import { Button, RedDot, Row, Text, withTap } from '#kit';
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
  // It is claimed at the tables; here a tap only says so.
  subsidy: { title: '新人补助', on: calls<FuLiLayer>('onBtnXinRenBuZhu'), action: '说明' },
};

const welfareArt = (name: string): string => `hall:res/texture/welfare/${name}`;

const Facts = ({ amount, count, at }: CardState & { at: [number, number] }) => (
  <Row spacing={8} at={at}>
    {amount ? <Text style="amount" fontSize={22} text={amount} /> : null}
    {count ? <Text fontSize={20} text={count} /> : null}
    {amount || count ? null : <Sprite src={welfareArt('rule')} />}
  </Row>
);

type Props = CardState & { card: CardName };

interface ActionProps extends Props {
  at: [number, number];
  size: [number, number];
}

/** What a tap on the card does, or that there is nothing left to do. */
const Action = ({ card, isDone, action, at, size }: ActionProps) => {
  const { on, action: usual = '领取' } = KINDS[card];
  const kind = card === 'sign-in' && !action ? 'gold' : 'jade';
  if (isDone) return <Done at={at} />;
  return <Button kind={kind} text={action ?? usual} on={on} size={size} at={at} />;
};

/** All of it takes a tap, also when there is nothing to claim. */
export function WelfareCard(props: Props) {
  const { card, red } = props;
  const { title, on } = KINDS[card];
  return (
    <Sprite src={welfareArt(`welfare-${card}`)} {...withTap({ on }, { name: card, size: [220, 342] })}>
      <Text style="title" outline="" fontSize={28} text={props.title ?? title} at={[0, -5]} />
      <Facts {...props} at={[0, -52]} />
      <Action {...props} size={[176, 64]} at={[0, -111]} />
      {red ? <RedDot count={red} at={[92, 152]} /> : null}
    </Sprite>
  );
}

/** How much smaller a picture is on a shelf of two rows. */
const SMALLER = 0.85;

/** For a shelf of two rows: what there is to get stands in the title's place. */
export function SmallWelfareCard(props: Props) {
  const { card, amount, count, red } = props;
  const { title, on } = KINDS[card];
  return (
    <node {...withTap({ on }, { name: card, size: [224, 277] })}>
      <Sprite src={welfareArt(`welfare-${card}`)} scale={SMALLER} size={[220, 271 / SMALLER]} />
      <Text style="title" outline="" fontSize={26} text={amount ?? props.title ?? title} at={[0, -13]} />
      <Facts count={count} at={[0, -49]} />
      <Action {...props} size={[160, 58]} at={[0, -94]} />
      {red ? <RedDot count={red} at={[82, 122]} /> : null}
    </node>
  );
}
