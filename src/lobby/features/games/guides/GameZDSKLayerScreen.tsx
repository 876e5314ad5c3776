import { ClipPlayer, calls, part, Sprite } from '#engine';
import { Button, Dialog, Icon, Piece, Text } from '#kit';
import { GameZDSKLayer } from './gameZDSKLayer';

interface PointProps {
  icon: string;
  text: string;
  y: number;
}

const Point = ({ icon, text, y }: PointProps) => (
  <node at={[14, y]}>
    <Icon icon={icon} width={56} />
    <Text style="strong" text={text} anchor={[0, 0.5]} at={[44, 0]} />
  </node>
);

export default (
  <Dialog name="gameZDSKLayer" component={GameZDSKLayer} title="全新玩法" size={[860, 480]}>
    <Piece art="rays" size={[420, 420]} at={[-220, 46]} />
    <Sprite
      src="res/texture/gameIcon/img_game_btn_42228"
      size={[320, 255]}
      at={[-220, 46]}
      with={[part(ClipPlayer, { defaultClip: 'pulse', playOnLoad: true })]}
    />
    <Point icon="star" text="每局翻出幸运的翻倍牌" y={126} />
    <Point icon="rank" text="用它们打出炸弹，倍数更高" y={46} />
    <Point icon="coin" text="和搭档一起赢更多金币" y={-34} />
    <Button
      kind="gold"
      text="立即体验"
      size={[300, 88]}
      on={calls<GameZDSKLayer>('onBtnGoGame')}
      at={[0, -156]}
    />
  </Dialog>
);
