import {
  calls,
  component,
  fields,
  Node,
  type NodeProps,
  PageView,
  type Prefab,
  Sprite,
  type Touch,
} from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { art, Button, Dialog, Icon, Pages, Piece, RoundButton, Row, Text } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { Fitted } from '#lobby/base/offer/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { BoxName } from '../define';
import { GiftBox } from '../items/GiftBox';
import { BEAD, TOKEN, treasureArt, Wine } from '../items/parts';
import { report, tapped } from '../report';

const PAGE: [number, number] = [800, 380];
const NUMBERS = [1, 2, 3] as const;

const picture = (address: string) => <Fitted picture={address} size={[130, 130]} />;

interface StoryProps extends NodeProps {
  title: string;
  note: string;
  steps: [caption: string, picture: Prefab][];
}

/** Three pictures, of which each leads to the next. */
const Story = ({ title, note, steps }: StoryProps) => (
  <Wine size={PAGE}>
    <Text style="title" outline="#6A1410" fontSize={34} text={title} at={[0, 140]} />
    {steps.map(([caption, shown], i) => (
      <node at={[260 * (i - 1), 24]}>
        <Sprite src={art('rays')} size={[210, 210]} opacity={150} />
        {shown}
        <Text style="number" fontSize={24} text={caption} at={[0, -100]} />
        {i ? <Icon icon="back" width={48} angle={180} at={[-130, 0]} /> : null}
      </node>
    ))}
    <Text style="light" text={note} at={[0, -144]} />
  </Wine>
);

const stories: StoryProps[] = [
  {
    title: '买礼盒，送宝珠',
    note: '每份礼盒内含金币，并附赠1颗抽奖宝珠',
    steps: [
      ['使用钻石', picture(art('icon-diamond'))],
      [`购买${BoxName}`, <GiftBox scale={0.52} />],
      ['获赠抽奖宝珠', picture(BEAD)],
    ],
  },
  {
    title: '用宝珠，抽大奖',
    note: '每天免费抽3次，抽10次必得稀有奖励',
    steps: [
      ['1颗宝珠抽1次', picture(BEAD)],
      ['开启宝箱', picture(treasureArt('chest-jade-open'))],
      ['赢金币和装扮', picture('hall:res/texture/shop/gold-6')],
    ],
  },
  {
    title: '攒元宝，换好礼',
    note: '元宝请在活动结束前到福利商店对换',
    steps: [
      ['累计抽奖、做任务', picture(art('icon-task'))],
      ['领取元宝', picture(TOKEN)],
      ['对换心仪好礼', picture(art('icon-shop'))],
    ],
  },
];

/** Explains the hunt at the first visit. */
@component('TreasureGuideView')
class TreasureGuideView extends fields(baseUI, {
  pages: PageView,
  btnLeft: Node,
  btnRight: Node,
  dots: [Node],
}) {
  private get number() {
    return NUMBERS[this.pages.getCurrentPageIndex()];
  }

  override start(): void {
    this.onTurn();
  }

  onTurn(): void {
    const { number } = this;
    this.btnLeft.active = number > 1;
    this.btnRight.active = number < NUMBERS.length;
    for (const [i, dot] of this.dots.entries()) dot.opacity = NUMBERS[i] === number ? 255 : 70;
    report(`SHOW_GUIDE${number}`, `新手引导${number}曝光`);
  }

  onBtnArrow(_: Touch, step: number): void {
    playClick();
    this.pages.scrollToPage(this.pages.getCurrentPageIndex() + step);
  }

  onBtnRule(): void {
    tapped(`BTN_GUIDE${this.number}_RULE`, `新手引导${this.number}点击查看活动规则`);
    openFeature('TreasureRuleView');
  }

  override onBtnClose(): void {
    report(`BTN_GUIDE${this.number}_CLOSE`, `新手引导${this.number}点击关闭`);
    super.onBtnClose();
  }
}

export default (
  <Dialog name="TreasureGuideView" component={TreasureGuideView} title="寻宝攻略" size={[1000, 600]}>
    <Pages name="pages" size={PAGE} at={[0, 52]} onTurn={calls<TreasureGuideView>('onTurn')}>
      {stories.map(story => (
        <Story {...story} />
      ))}
    </Pages>
    <RoundButton
      name="btnLeft"
      icon="back"
      width={68}
      at={[-442, 52]}
      on={calls<TreasureGuideView>('onBtnArrow')}
      data={-1}
    />
    <node scale={[-1, 1]} at={[442, 52]}>
      <RoundButton
        name="btnRight"
        icon="back"
        width={68}
        on={calls<TreasureGuideView>('onBtnArrow')}
        data={1}
      />
    </node>
    <Row name="dots" spacing={14} at={[0, -162]}>
      {stories.map(() => (
        <Piece art="reddot" size={[20, 20]} />
      ))}
    </Row>
    <Button text="查看活动规则" size={[290, 76]} at={[0, -228]} on={calls<TreasureGuideView>('onBtnRule')} />
  </Dialog>
);
