import { calls, type NodeProps } from '#engine';
import { Dialog, ScrollBox, Tabs, Text } from '#kit';
import { ruleLobby_42225 } from './ruleLobby_42225';

const WIDTH = 850;

/** Headings with their texts. */
const play = {
  开局: '一副牌54张，每人5张；先出牌的玩家多拿1张。',
  出牌: '跟牌必须牌型相同，并且只能大一点，例如用4压3、用对9压对8。2可以压住任意单张，对2可以压住任意对子。',
  摸牌: '一轮没有人再跟牌时，从牌堆摸牌，由最后出牌的玩家开始新的一轮。',
  癞子: '大王、小王是癞子，可以代替任意一张牌，但不能单独打出。',
  胜负: '最先出完手牌的玩家获胜。其他玩家剩下的手牌越多，输得越多；打出的炸弹会使倍数翻倍。',
};

const combinations = {
  单张和对子: '从小到大：3 4 5 6 7 8 9 10 J Q K A 2。',
  顺子: '三张或更多点数相连的牌，例如 5 6 7；2不能放进顺子。',
  连对: '两对或更多点数相连的对子，例如 7 7 8 8。',
  炸弹: '三张或更多点数相同的牌，可以压住其他牌型；张数越多越大。',
};

const Rules = ({ texts, ...props }: NodeProps & { texts: Record<string, string> }) => (
  <node {...props}>
    <ScrollBox size={[WIDTH, 430]} spacing={8}>
      {Object.entries(texts).flatMap(([heading, text]) => [
        <Text style="heading" fontSize={26} text={heading} align="left" overflow="wrap" size={[WIDTH, 0]} />,
        <Text text={text} fontSize={24} align="left" overflow="wrap" size={[WIDTH, 0]} />,
      ])}
    </ScrollBox>
  </node>
);

export default (
  <Dialog name="ruleLobby_42225" component={ruleLobby_42225} title="干瞪眼玩法" size={[960, 600]}>
    <Rules name="ZW_WanFan_Layer" texts={play} at={[0, -48]} />
    <Rules name="ZW_PaiXing_Layer" texts={combinations} at={[0, -48]} active={false} />
    <Tabs
      items={{ ZW_Btn_WanFa: '玩法', ZW_Btn_PaiXing: '牌型' }}
      on={calls<ruleLobby_42225>('onTab')}
      tab={[190, 60]}
      at={[0, 218]}
    />
  </Dialog>
);
