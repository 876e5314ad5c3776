import { Component, component, fields, Label, Node, type NodeProps, Skeleton, Sprite } from '#engine';
import { isAndroidGW } from '#framework/util/builds';
import { Piece, Text, TitlePlate } from '#kit';
import { frameOf } from '#lobby/base/props/wornFrame';
import { NightPlate, rankArt } from '#lobby/base/ranks/index';
import { type Period, SELECT_TYPE } from '../config';
import { auditionArt } from '../parts/auditionArt';
import { periodWord } from '../parts/boards';
import { firstFrameOf, frameTexts } from '../parts/headFrames';
import { halo, lights, podium } from './puppets';

/** The official Android build has prizes that the app stores allow no pictures of. */
const prizePicture = (number: number): string =>
  auditionArt(`hx_iamge_${number}${isAndroidGW() ? '_1' : ''}`);

/** What the first three of a board win. */
@component('PrizeStageView')
export class PrizeStageView extends fields(Component, {
  title: Label,
  sprConf1: Sprite,
  sprConf2: Sprite,
  frame: [Node],
  frameName: [Label],
}) {
  show(period: Period): void {
    const isYear = period === SELECT_TYPE.TYPE_YEAR;
    this.title.text = `${periodWord(period)}大奖`;
    this.sprConf1.src = prizePicture(isYear ? 13 : 14);
    this.sprConf2.src = prizePicture(isYear ? 11 : 12);
    for (const [i, place] of this.frame.entries()) {
      const id = firstFrameOf(period) + i;
      place.destroyAllChildren();
      frameOf(id, place);
      this.frameName[i].text = frameTexts[id]?.title ?? '';
    }
  }
}

const WINNERS = [
  { place: 3, x: 168, y: -79, scale: 0.84, head: 5 },
  { place: 2, x: -168, y: -51, scale: 0.84, head: 1 },
  { place: 1, x: 0, y: -10, scale: 1.05, head: 2 },
];

const Winner = ({ place, x, y, scale, head }: (typeof WINNERS)[number]) => (
  <node at={[x, y]} scale={scale}>
    <Skeleton name={`lightNode${place}`} puppet={halo} />
    <node name={`sprNum${place}`} opacity={0}>
      <Piece art={`head-${head}`} size={[108, 108]} at={[0, -6]} />
      <Sprite src={rankArt(`wreath-${place}`)} />
    </node>
  </node>
);

const FramePlate = ({ place, x, y, scale, head }: (typeof WINNERS)[number]) => (
  <NightPlate name={`aniNode${place}`} size={[150, 44]} at={[x + 10, y + 100 * scale + 26]} opacity={0}>
    <Piece art={`head-${head}`} size={[54, 54]} at={[-58, 0]} />
    <node name={`frame${place}`} scale={0.44} at={[-58, 0]} />
    <Text name={`frameName${place}`} style="number" fontSize={22} at={[21, 0]} />
  </NightPlate>
);

export const PrizeStage = (props: NodeProps) => (
  <node name="stage" component={PrizeStageView} {...props}>
    <Skeleton name="bgNode" puppet={lights} />
    <Skeleton name="platformNode" puppet={podium} />
    {WINNERS.map(Winner)}
    {WINNERS.map(FramePlate)}
    <Sprite name="sprConf1" size={[124, 124]} at={[-184, 214]} angle={10} opacity={0} />
    <Sprite name="sprConf2" size={[124, 124]} at={[184, 214]} angle={-10} opacity={0} />
    <TitlePlate name="sprTitle" text="" size={[262, 68]} at={[0, 223]} opacity={0} />
  </node>
);
