import { Component, calls, component, type NodeProps, part, Sprite } from '#engine';
import { Badge, Button, Column, Icon, Piece, Text, withTap } from '#kit';
import { type Look, showFace } from '#lobby/base/boxes/showFace';
import { playClick } from '#lobby/base/data/soundConfig';
import { moving } from '#lobby/base/offer/index';
import { dailyArt, Glow } from '../tasks/frames';
import type { DailySignIn } from './dailySignIn';
import type { SignAward } from './dailySignInData';
import { type DayCell, GetState, lookOf, MILESTONES, WEEK } from './signDays';

const { RECEIVED, AVAILABLE, UNCLAIMED } = GetState;
const TAGS = ['唯一', '大额', '大奖'];
const LEAVES = { [UNCLAIMED]: 'leaf', [RECEIVED]: 'leaf-done', [AVAILABLE]: 'leaf-today' };

@component('DailySignInIcon')
class DailySignInIcon extends Component {
  look: Look = {};

  override onLoad(): void {
    showFace(this.node, this.look);
  }
}

const AwardIcon = ({ award, ...props }: NodeProps & { award: SignAward }) => (
  <node name="awardIcon" {...props} with={[part(DailySignInIcon, { look: lookOf(award) })]} />
);

const Tag = ({ flag, at }: NodeProps & { flag: string }) =>
  TAGS.includes(flag) ? <Badge text={flag} at={at} /> : <node />;

/** Lies on an award that the player has had. */
const Had = ({ width, at }: NodeProps & { width: number }) => (
  <node name="had" at={at} with={moving('stamp')}>
    <Icon icon="check" width={width} />
  </node>
);

const DayLeaf = ({ data, day, state, at }: DayCell & NodeProps) => (
  <node name={`day${day}`} at={at}>
    {state === AVAILABLE ? <Glow size={[232, 226]} at={[0, -6]} /> : null}
    <Sprite src={dailyArt(LEAVES[state])}>
      <Text style={state === AVAILABLE ? 'red' : 'jade'} fontSize={24} text={`${day}天`} at={[0, 55]} />
      <AwardIcon award={data.award} size={[100, 70]} at={[0, -6]} opacity={state === RECEIVED ? 130 : 255} />
      <Text
        style={state === AVAILABLE ? 'amount' : 'strong'}
        fontSize={22}
        text={data.award.name}
        size={[146, 30]}
        at={[0, -59]}
      />
      <Tag flag={data.flag} at={[52, 18]} />
      {state === RECEIVED ? <Had width={68} at={[36, -10]} /> : null}
    </Sprite>
  </node>
);

/** What members get on top, in a bubble beside the prize. */
const Extras = ({ awards }: { awards: readonly SignAward[] }) => {
  const height = 118 + 58 * awards.length;
  return (
    <node name="extraAward" active={false} at={[-284, -24]}>
      <Sprite color="#14695D" size={[30, 30]} angle={45} at={[112, -54]} />
      <Piece art="panel" size={[232, height]} at={[0, height / 2 - 130]}>
        <Column spacing={6} at={[0, height / 2 - 22]} anchor={[0.5, 1]}>
          {awards.map(award => (
            <node size={[180, 52]}>
              <AwardIcon award={award} size={[56, 52]} at={[-56, 0]} />
              <Text style="amount" text={`x${award.count}`} anchor={[0, 0.5]} at={[-18, 0]} />
            </node>
          ))}
        </Column>
        <Button
          name="btnVip"
          text="会员领取"
          on={calls<DailySignIn>('onVipGetBtn')}
          size={[190, 64]}
          at={[0, 56 - height / 2]}
        />
      </Piece>
    </node>
  );
};

@component('DailySignInBigItem')
class DailySignInBigItem extends Component {
  onShowMoreBtn(): void {
    playClick();
    const extras = this.node.find('extraAward');
    if (extras) extras.active = !extras.active;
  }
}

const SeventhLeaf = ({ data, day, state }: DayCell) => (
  <node name={`day${day}`} at={[279, 0]} with={[part(DailySignInBigItem)]}>
    {state === AVAILABLE ? <Glow size={[420, 450]} at={[0, -6]} /> : null}
    <Sprite src={dailyArt('leaf-seventh')}>
      <Text style="title" outline="#6A1410" fontSize={30} text={`${day}天`} at={[0, 144]} />
      <node with={moving(state === AVAILABLE ? 'turn' : 'fade')} at={[0, 28]}>
        <Piece art="rays" size={[220, 220]} />
      </node>
      <AwardIcon award={data.award} size={[210, 146]} at={[0, 28]} />
      <Text style="title" outline="" fontSize={28} text={data.award.name} size={[236, 40]} at={[0, -128]} />
      <Tag flag={data.flag} at={[-116, 90]} />
      {state === RECEIVED ? <Had width={120} at={[66, -8]} /> : null}
      {day === MILESTONES.at(-1) ? (
        <Button
          name="awardShowListBtn"
          text="奖励公示"
          on={calls<DailySignIn>('onAwardShowListBtn')}
          size={[138, 58]}
          at={[-80, -78]}
        />
      ) : null}
      <Button
        name="btnMore"
        kind="red"
        text="会员加赠"
        on={calls<DailySignInBigItem>('onShowMoreBtn')}
        size={[138, 58]}
        at={[80, -78]}
      />
      <Extras awards={data.vip} />
    </Sprite>
  </node>
);

export const WeekPage = ({ cells }: { cells: readonly DayCell[] }) => (
  <node name="week">
    <node name="cells">
      {cells.map((cell, i) =>
        i === WEEK - 1 ? (
          <SeventhLeaf {...cell} />
        ) : (
          <DayLeaf {...cell} at={[-354 + 186 * (i % 3), i < 3 ? 94 : -94]} />
        ),
      )}
    </node>
  </node>
);

/** A tap on it turns to its week. */
export const Milestone = ({ data, day, state, x }: DayCell & { x: number }) => (
  <node
    {...withTap(
      { on: calls<DailySignIn>('onItemBtn'), data: day / WEEK - 1 },
      { name: `milestone${day}`, size: [96, 130], at: [x, 0] },
    )}
  >
    {state === AVAILABLE ? <Glow size={[100, 100]} /> : null}
    <Piece art="cell-on" size={[70, 70]}>
      <AwardIcon award={data.award} size={[54, 54]} />
      {state === RECEIVED ? <Icon icon="check" width={46} at={[20, -16]} /> : null}
    </Piece>
    <Text style="strong" fontSize={22} text={`${day}天`} at={[0, 53]} />
    <Text style="quiet" text={data.award.name2 || data.award.name} size={[106, 30]} at={[0, -53]} />
  </node>
);
