import { calls, type NodeProps, Sprite } from '#engine';
import { Icon, Row, Text, withTap } from '#kit';
import { moving } from '#lobby/base/offer/index';
import { Bar } from '#lobby/base/tasks/index';
import { newPlayerArt } from '../art';
import { type Fortune, Status, type Welfare } from '../welfare';
import { LUCKY_BAR, luckyShare } from './rules';
import type { NewPlayerTasks } from './TaskPage';

const BAR = 640;
const INK = { style: 'scene', outline: '#6A1410', fontSize: 22 } as const;

function Chest({ fortune: { id, need, status, award }, ...props }: NodeProps & { fortune: Fortune }) {
  const isReady = status === Status.canGet;
  const state = status === Status.hadGet ? 'open' : isReady ? 'ready' : 'shut';
  const tap = {
    on: calls<NewPlayerTasks>('onBtnGetLuckyAward'),
    data: id,
    interactable: isReady,
    greys: false,
  };
  return (
    <node name={`fortune${id}`} size={[100, 160]} {...withTap(tap, props)}>
      <node with={isReady ? moving('rock') : []}>
        <Sprite src={newPlayerArt(`chest-jade-${state}`)} scale={isReady ? 0.82 : 0.68} />
      </node>
      <Row spacing={2} at={[0, 58]}>
        {award.type === 'diamond' ? <Icon icon="diamond" width={28} /> : null}
        <Text {...INK} text={award.type === 'card' ? award.name : String(award.count)} />
      </Row>
      {state === 'open' ? <Icon icon="check" width={38} at={[26, -20]} /> : null}
      <Text
        {...INK}
        color={isReady ? '#FFE49A' : '#FFFBF0'}
        text={isReady ? '领取' : `福气值${need}`}
        fontSize={isReady ? 24 : 20}
        at={[0, -58]}
      />
    </node>
  );
}

/** The fortune points that the tasks have brought, and the chests that they open. */
export const Fortunes = ({ luckyVal, exchangeList }: Welfare['pageTask']) => (
  <Sprite src={newPlayerArt('banner-fortune')}>
    <Sprite src={newPlayerArt('purse-small')} scale={0.72} at={[-350, 20]} />
    <Text {...INK} color="#FFE49A" text={`已累计福气值 ${luckyVal}`} size={[196, 32]} at={[-350, -58]} />
    <Bar share={luckyShare(luckyVal, exchangeList)} size={[BAR, 26]} at={[64, -10]} />
    {exchangeList.slice(0, LUCKY_BAR.length - 1).map((fortune, i) => (
      <Chest fortune={fortune} at={[64 + BAR * (LUCKY_BAR[i + 1] - 0.5), 0]} />
    ))}
  </Sprite>
);
