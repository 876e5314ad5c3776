import { type NodeProps, Sprite } from '#engine';
import { Piece, Text } from '#kit';
import { BuyButton, moving, offerArt, Poster, Prizes } from '#lobby/base/offer/index';
import { chatXNLayer } from './chatXNLayer';

const Bubble = ({ text, delay, ...props }: NodeProps & { text: string; delay: number }) => (
  <node {...props}>
    <node with={moving('appear', delay)}>
      <Piece art="cell" size={[text.length * 24 + 36, 60]} with={moving('float')}>
        <Text style="strong" fontSize={24} text={text} at={[0, 2]} />
      </Piece>
    </node>
  </node>
);

const mascot = (
  <node>
    <Sprite src={offerArt('mascot')} scale={0.74} at={[0, -6]} />
    <Bubble text="快点出牌呀~" delay={0.4} at={[-172, 130]} angle={6} />
    <Bubble text="打得真好！" delay={0.6} at={[168, 40]} angle={-5} />
    <Bubble text="再来一局嘛" delay={0.8} at={[-168, -90]} angle={-4} />
  </node>
);

export default (
  <Poster
    name="chatXNLayer"
    component={chatXNLayer}
    tone="jade"
    hero={{ own: mascot }}
    title="小岚聊天套装"
    line="专属语音和表情，牌桌上随心聊"
  >
    <Prizes />
    <BuyButton text="购买" />
  </Poster>
);
