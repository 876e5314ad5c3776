import { calls, Sprite } from '#engine';
import { Format } from '#framework/format/format';
import { Button, Piece, Text } from '#kit';
import { moving, Stamp } from '#lobby/base/offer/index';
import { dailyArt } from '../tasks/frames';
import type { HourLoginAward } from './hourLoginAward';
import { type Slot, SlotState } from './hourSlots';

const { next, running, claimed } = SlotState;
const CHESTS = ['day', 'night'];
const LIDS: Partial<Record<number, string>> = { [running]: 'ready', [claimed]: 'open' };
const CAPTIONS: Partial<Record<number, string>> = {
  [next]: '未开启',
  [running]: '领取',
  [claimed]: '已领取',
};

const clock = (seconds: number): string => Format.date(seconds * 1000, 'hh:mm');

/** `tag` is its number, from 1. */
export function HourSlot({ starttime, endtime, state, award, tag }: Slot & { tag: number }) {
  const isOpen = state === running;
  return (
    <Piece art={isOpen ? 'cell-on' : 'cell'} name={`slot${tag}`} size={[350, 440]}>
      <Text style="heading" text={`${clock(starttime)}-${clock(endtime)}`} at={[0, 178]} />
      <node at={[0, 36]}>
        {isOpen ? <Piece art="rays" size={[260, 260]} with={moving('turn')} /> : null}
        <node with={isOpen ? moving('rock') : []}>
          <Sprite src={dailyArt(`chest-${CHESTS[tag - 1]}-${LIDS[state] ?? 'shut'}`)} size={[210, 210]} />
        </node>
        {state === claimed ? <Stamp at={[92, -44]} /> : null}
      </node>
      <Text style="amount" fontSize={34} text={award ? `${award}金币` : ''} at={[0, -92]} />
      <Button
        name={isOpen ? 'claim' : 'closed'}
        kind="gold"
        text={CAPTIONS[state] ?? '已过期'}
        on={calls<HourLoginAward>('onBtnGetAward')}
        data={tag}
        interactable={isOpen}
        size={[230, 76]}
        at={[0, -164]}
      />
    </Piece>
  );
}
