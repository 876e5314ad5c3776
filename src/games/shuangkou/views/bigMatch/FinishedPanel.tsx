import {
  Button,
  ClipPlayer,
  Component,
  calls,
  component,
  fields,
  Label,
  Node,
  type NodeProps,
  part,
  Sprite,
} from '#engine';
import { CloseButton, Icon, Layer, Piece, RoundButton, Row, Text, withTap } from '#kit';
import type { MatchReport } from '#lobby/base/data/daJiangSai';
import type { Person } from '#lobby/features/contests/prizeMatch/replies';
import type { BigMatchLayer } from './BigMatchLayer';
import { bonusText, rankText, verdictOn } from './texts';

/** The certificate of a finished entry, with the way to the next. */
@component('BigMatchFinished_42038')
export class FinishedPanelView extends fields(Component, {
  certificate: ClipPlayer,
  finalScoreLabel: Label,
  maxScoreLabel: Label,
  curRankLabel: Label,
  rankTipsLabel: Label,
  ButtonSignUp: Button,
  payIcon: Node,
  payFee: Label,
  signUpTipsLabel: Label,
}) {
  private entries = 0;

  /** The fee stays away until `showFee`, and nobody signs up without it. */
  show(report: MatchReport): void {
    const { score, oldscore, rank, data } = report;
    this.node.active = true;
    this.entries = data?.register ?? 0;
    this.finalScoreLabel.text = String(score);
    this.maxScoreLabel.text = String(Math.floor(Math.max(score, oldscore)));
    this.curRankLabel.text = rankText(rank);
    this.rankTipsLabel.text = verdictOn(report);
    this.payIcon.active = this.payFee.node.active = this.signUpTipsLabel.node.active = false;
    this.ButtonSignUp.interactable = false;
    this.certificate.play('pop');
  }

  showFee({ nextpay }: Person): void {
    const { count = 0, addition = 0 } = nextpay ?? {};
    this.payIcon.active = !!nextpay;
    this.payFee.node.active = true;
    this.payFee.text = String(count || '免费');
    this.signUpTipsLabel.node.active = addition > 0;
    this.signUpTipsLabel.text = bonusText(this.entries, addition);
    this.ButtonSignUp.interactable = true;
  }
}

const BELOW_MARQUEE = 64;

const Figure = ({ caption, name, at }: NodeProps & { caption: string }) => (
  <node at={at}>
    <Text name={name} style="amount" fontSize={56} size={[190, 76]} />
    <Text style="quiet" fontSize={24} text={caption} at={[0, -54]} />
  </node>
);

export const FinishedPanel = () => (
  <Layer name="finishedPanel" component={FinishedPanelView} dim={0.7} active={false}>
    <Sprite
      name="certificate"
      src="hall:res/texture/certificates/certificate-gold"
      at={[0, -BELOW_MARQUEE]}
      with={[part(ClipPlayer)]}
    >
      <Text style="amount" fontSize={44} text="本轮比赛完成" at={[0, 153]} />
      <Figure name="finalScoreLabel" caption="本轮得分" at={[-210, 46]} />
      <Figure name="maxScoreLabel" caption="最高得分" at={[0, 46]} />
      <Figure name="curRankLabel" caption="当前排名" at={[210, 46]} />
      <Text name="rankTipsLabel" style="strong" size={[620, 40]} at={[0, -66]} />
      <Piece
        art="btn-gold"
        name="ButtonSignUp"
        size={[320, 76]}
        {...withTap({ on: calls<BigMatchLayer>('onBtnReSignUp') }, { at: [0, -142] })}
      >
        <Row spacing={8} at={[0, 3]}>
          <Text style="gold" text="再次报名" />
          <Icon name="payIcon" icon="diamond" width={40} />
          <Text name="payFee" style="amount" />
        </Row>
      </Piece>
      <Text name="signUpTipsLabel" style="amount" fontSize={22} at={[0, -204]} />
      <RoundButton
        name="ButtonTips"
        icon="task"
        width={64}
        on={calls<BigMatchLayer>('onBtnShowRecord')}
        at={[-226, -142]}
      />
      <CloseButton name="ButtonClose" on={calls<BigMatchLayer>('onBtnCloseFinishedPanel')} at={[390, 256]} />
    </Sprite>
  </Layer>
);
