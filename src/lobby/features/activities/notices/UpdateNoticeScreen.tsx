import { Column, Dialog, Icon, ScrollBox, Text } from '#kit';
import { UpdateNotice } from './updateNotice';

interface News {
  icon: string;
  title: string;
  text: string;
}

const WIDTH = 780;

const NewsItem = ({ icon, title, text }: News) => (
  <node size={[WIDTH, 128]}>
    <Icon icon={icon} width={84} at={[-330, 0]} />
    <Text style="heading" fontSize={28} text={title} anchor={[0, 0.5]} at={[-260, 22]} />
    <Text
      text={text}
      fontSize={24}
      align="left"
      overflow="wrap"
      size={[620, 0]}
      anchor={[0, 1]}
      at={[-260, 0]}
    />
  </node>
);

const merged: News[] = [
  { icon: 'friends', title: '房间合并', text: '人数较少的房间已经合并，等待的时间更短，开局更快。' },
  { icon: 'coin', title: '底注与入场', text: '每个房间的底注和入场金币，以房间列表中显示的为准。' },
  { icon: 'bag', title: '资产不变', text: '您的金币、钻石、道具和战绩都不受影响。' },
];

const changed: News[] = [
  { icon: 'play', title: '快速开始', text: '按照您的金币推荐合适的房间，点一下就能入座。' },
  { icon: 'refresh', title: '断线重连', text: '网络恢复后自动回到原来的牌桌，手牌不会丢失。' },
  { icon: 'sound', title: '方言语音', text: '报牌语音可以在普通话和方言之间切换。' },
];

const NewsList = ({ name, items }: { name: string; items: News[] }) => (
  <Column name={name} spacing={6}>
    {items.map(item => (
      <NewsItem {...item} />
    ))}
  </Column>
);

export default (
  <Dialog name="updateNotice" component={UpdateNotice} title="更新公告" size={[880, 530]}>
    <ScrollBox size={[WIDTH, 420]} at={[0, -14]}>
      <NewsList name="ZW_Img_MergeRoom" items={merged} />
      <NewsList name="ZW_Img_Rule" items={changed} />
    </ScrollBox>
  </Dialog>
);
