import { component } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { Dialog, ScrollBox, Text } from '#kit';
import { BoxName } from '../define';

const rules = {
  '【抽奖方式】': `购买“${BoxName}”可获赠抽奖宝珠，1颗宝珠可抽奖1次，累计抽奖10次必得稀有奖励。每日登录可免费抽奖3次。活动结束后宝珠和元宝将失效。`,
  '【累计抽奖送元宝】': '累计抽奖达到指定次数，可领取活动道具“元宝”，元宝可在福利商店对换商品。',
  '【活动任务】': '完成活动任务，同样可以获得“元宝”。',
  '【福利商店】': '活动期间商店不定期上架商品，可使用活动货币对换。',
  '【奖励说明】': [
    '1. 金币奖励立即到账，如未显示请重新登录。',
    '2. 头像框、牌面、翻倍卡、免输卡可在背包中查看。',
    '3. 获得已拥有的限时装扮时，使用天数顺延。',
    '4. 永久装扮不会重复获得。',
  ].join('\n'),
  '【奖池概率】': '大奖0.05%，极品4.95%，稀有20%，其他75%。\n在法律允许的范围内，本产品保留对活动的解释权。',
};

@component('TreasureRuleView')
class TreasureRuleView extends baseUI {}

export default (
  <Dialog name="TreasureRuleView" component={TreasureRuleView} title="活动规则" size={[900, 600]}>
    <ScrollBox size={[800, 490]} at={[0, -14]}>
      {Object.entries(rules).flatMap(([heading, text]) => [
        <Text style="heading" fontSize={26} text={heading} align="left" size={[800, 40]} />,
        <Text fontSize={24} text={text} overflow="wrap" align="left" size={[776, 0]} />,
      ])}
    </ScrollBox>
  </Dialog>
);
