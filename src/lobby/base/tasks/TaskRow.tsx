import { type Handler, type Node, type NodeProps, RichText } from '#engine';
import { exactAmount } from '#framework/format/amounts';
import { art, Button, Piece, Row, refill, Text, withTap } from '#kit';
import { Fitted, propPicture } from '../offer/index';
import { Bar, Done } from './marks';
import type { TaskAward } from './taskAwards';

/** What is neither money nor a prop brings its picture and text along. */
type Shown = TaskAward | { picture: string; text: string };

export interface TaskFace {
  /** Plain, or with markup. */
  title: string;
  picture?: string;
  /** Without a target the row has no bar. */
  target?: number;
  progress?: number;
  /** In place of "2/5"; it may have markup. */
  progressText?: string;
  awards: readonly Shown[];
  /** "claim" and "go" are buttons that call `on` with `data`. */
  state?: 'claim' | 'go' | 'locked' | 'done';
  /** In place of the state's usual word. */
  caption?: string;
  on?: Handler;
  data?: unknown;
  /** Lets a locked task take a tap, to say why. */
  onLocked?: Handler;
  /** Lets its awards take a tap, with `data`. */
  onAward?: Handler;
}

const CHIP: [number, number] = [124, 52];

const CAPTIONS = { claim: '领取', go: '去完成', locked: '未解锁', done: '已领取' };

export function awardPicture(award: Shown): string | undefined {
  if ('picture' in award) return award.picture;
  return award.propid ? propPicture(award.propid) : art(award.type === 'yb' ? 'icon-diamond' : 'icon-coin');
}

function awardText(award: Shown): string {
  if ('text' in award) return award.text;
  const { type, count } = award;
  return type === 'gold' ? exactAmount(count) : `×${count}${type === 'proptime' ? '天' : ''}`;
}

/** A small picture with the amount to its right. */
export const AwardChip = ({ award, size = CHIP, ...props }: NodeProps & { award: Shown }) => (
  <node name="award" size={size} {...props}>
    <Fitted picture={awardPicture(award)} size={[50, 50]} at={[25 - size[0] / 2, 0]} />
    <Text
      style="amount"
      fontSize={24}
      text={awardText(award)}
      size={[size[0] - 52, 34]}
      align="left"
      at={[27, 0]}
    />
  </node>
);

function Action({ state, caption, on, onLocked, data, x }: TaskFace & { x: number }) {
  if (!state) return <node />;
  const text = caption ?? CAPTIONS[state];
  if (state === 'done') return <Done text={text} at={[x, 0]} />;
  const tap = state === 'locked' ? { on: onLocked, interactable: !!onLocked, looksOff: true } : { on, data };
  const kind = state === 'claim' ? 'gold' : 'jade';
  return <Button name={state} kind={kind} text={text} size={[156, 66]} at={[x, 0]} {...tap} />;
}

/** One task. It is 92 high, and needs a width of 760 for two awards, 880 for three. */
function TaskRow({ width = 920, ...face }: TaskFace & { width?: number }) {
  const { title, picture = art('icon-task'), target, progress = 0, awards, state } = face;
  const left = 92 - width / 2;
  const right = width / 2 - 184;
  const bar = Math.min(230, right - left - 124 * Math.max(2, awards.length) - 96);
  const counted = `<color=#14665A>${Math.min(progress, target ?? 0)}/${target}</color>`;
  const line = { bold: true, anchor: [0, 0.5] as [number, number] };
  return (
    <Piece art={state === 'claim' ? 'cell-on' : 'cell'} name="task" size={[width, 92]}>
      <Fitted picture={picture} size={[80, 62]} at={[left - 46, 1]} />
      <RichText
        {...line}
        fontSize={26}
        text={`<color=#3A2414>${title}</color>`}
        at={[left, target === undefined ? 1 : 19]}
      />
      {target === undefined ? null : (
        <node at={[left, -19]}>
          <Bar share={progress >= target ? 1 : progress / target} size={[bar, 24]} at={[bar / 2, 0]} />
          <RichText {...line} fontSize={22} text={face.progressText ?? counted} at={[bar + 10, 0]} />
        </node>
      )}
      <Row size={[124 * Math.max(2, awards.length), 52]} anchor={[1, 0.5]} at={[right, 0]}>
        {awards.map(award => (
          <AwardChip
            award={award}
            size={awards.length > 1 ? CHIP : [2 * CHIP[0], CHIP[1]]}
            {...(face.onAward && withTap({ on: face.onAward, data: face.data }))}
          />
        ))}
      </Row>
      <Action {...face} x={width / 2 - 94} />
    </Piece>
  );
}

/** Fills the "content" of a `ScrollBox`, with rows as wide as that is. */
export const showTasks = (content: Node, faces: readonly TaskFace[]): void =>
  refill(
    content,
    faces.map(face => <TaskRow {...face} width={content.width} />),
  );
