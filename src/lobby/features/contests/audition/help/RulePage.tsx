import { deployment } from '#framework/config/deployment';
import { ScrollBox } from '#kit';
import { PAGE, Paragraph } from './Paragraph';

const Section = ({ heading, lines }: { heading: string; lines: string[] }) => [
  <Paragraph isHeading text={heading} />,
  <Paragraph text={lines.join('\n')} />,
];

export const RulePage = () => (
  <ScrollBox name="rulePage" size={PAGE} active={false}>
    <Section
      heading="详情介绍："
      lines={[
        `《${deployment.tvContest.name}》是电视台棋牌频道举办的双扣赛事。海选赛为节目选拔选手，所有玩家均可免费报名，成绩优异者有机会走进演播厅，与各地高手同台竞技。`,
      ]}
    />
    <Paragraph isHeading text="比赛时间：" />
    <Paragraph name="txtRuleTime" />
    <Section
      heading="比赛规则："
      lines={[
        '1.报名后获得10000初始积分，在海选赛房间对局即可赢取积分；',
        '2.所有海选赛房间的比赛底分相同；',
        '3.采用4-2-1计分：双扣赢4倍，单扣赢2倍，平扣赢1倍，金币同样按此结算。',
      ]}
    />
    <Section
      heading="年榜和月榜："
      lines={[
        '1.年榜积分全年累计，每年结算后清空；',
        '2.月榜积分从当月第一局海选赛开始计算，每月结算后清空。',
      ]}
    />
    <Section
      heading="说明："
      lines={[
        '1.请准确填写报名资料，以便电视台工作人员联系获奖玩家并寄送奖品；',
        '2.电视台每月将邀请4名获奖玩家参加节目录制。',
      ]}
    />
  </ScrollBox>
);
