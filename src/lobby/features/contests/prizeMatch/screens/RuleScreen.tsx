import { component } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { Dialog, ScrollBox, Text } from '#kit';

@component('daJiangSaiRule')
class DaJiangSaiRule extends baseUI {}

const RULES = {
  报名: '大奖赛每天举行一场。每天首次报名免费；完成一轮后可消耗钻石再次报名，再次报名的一轮享有积分加成。',
  对局: '报名后，在任意双扣玩法的高级房及以上房间完成规定局数即为一轮。报名前已开始的对局和亲友房不计入比赛，中途逃跑按失败计。',
  积分: '获胜得到房间基础积分 × 炸弹倍数，双扣、单扣、平扣相同；房间等级越高，基础积分越高；失败也可得到少量积分。购买限定礼包后，当天每局都有积分加成。',
  排名: '以当天积分最高的一轮参与排名，前100名上榜。名次随其他玩家的成绩随时变化，以比赛结束时为准。',
  奖励: '比赛结束后按名次发放金币、福利券等奖励，前三名另有专属头像框。奖励通过邮件送达，请及时领取。',
};

const WIDTH = 780;

export default (
  <Dialog name="daJiangSaiRule" component={DaJiangSaiRule} title="比赛规则" size={[900, 620]}>
    <ScrollBox size={[WIDTH, 520]} at={[0, -12]}>
      {Object.entries(RULES).flatMap(([heading, text]) => [
        <Text style="heading" fontSize={28} align="left" text={heading} size={[WIDTH, 44]} />,
        <Text text={text} align="left" overflow="wrap" lineHeight={38} size={[WIDTH, 0]} />,
      ])}
    </ScrollBox>
  </Dialog>
);
