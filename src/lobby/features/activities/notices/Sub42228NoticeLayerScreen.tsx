import { calls, type NodeProps, Sprite } from '#engine';
import { Button, Dialog, Pages, RoundButton, Text } from '#kit';
import { Sub42228NoticeLayer } from './sub42228NoticeLayer';

const WIDTH = 800;

interface PageProps extends NodeProps {
  title: string;
  /** In the folder of the lobby's card pictures. */
  picture: string;
  text: string;
}

const GuidePage = ({ title, picture, text, children }: PageProps) => (
  <node size={[WIDTH, 380]}>
    <Text style="heading" text={title} at={[0, 158]} />
    <Sprite src={`res/texture/parts/${picture}`} size={[308, 196]} at={[0, 30]}>
      {children}
    </Sprite>
    <Text text={text} overflow="wrap" size={[680, 0]} at={[0, -130]} />
  </node>
);

export default (
  <Dialog name="sub42228NoticeLayer" component={Sub42228NoticeLayer} title="翻倍牌玩法" size={[980, 590]}>
    <Pages name="pageView" onTurn={calls<Sub42228NoticeLayer>('onTurn')} size={[WIDTH, 380]} at={[0, 46]}>
      <GuidePage
        title="开局翻出翻倍牌"
        picture="double-cards"
        text="每局发牌后会翻出翻倍牌，它们的点数显示在牌桌上。"
      >
        <Text style="red" fontSize={46} text="×2" at={[0, -8]} />
      </GuidePage>
      <GuidePage title="用它们组成炸弹" picture="bomb-cards" text="打出翻倍牌点数的炸弹，倍数再翻一番。" />
      <GuidePage
        title="和对家一起赢"
        picture="coin-cards"
        text="看准时机再出炸弹，和对家配合先出完牌，赢得更多金币。"
      />
    </Pages>
    <RoundButton name="btnLeft" icon="back" on={calls<Sub42228NoticeLayer>('onBtnLeft')} at={[-432, 46]} />
    <RoundButton
      name="btnRight"
      icon="back"
      on={calls<Sub42228NoticeLayer>('onBtnRight')}
      scale={[-1, 1]}
      at={[432, 46]}
    />
    <Button text="查看规则" on={calls<Sub42228NoticeLayer>('onBtnRule')} size={[240, 80]} at={[0, -216]} />
  </Dialog>
);
