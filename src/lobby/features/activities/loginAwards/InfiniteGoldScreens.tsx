import { calls, type NodeProps } from '#engine';
import { art, Button, Dialog, Piece, RoundButton, Text } from '#kit';
import { Fitted, moving, shopArt } from '#lobby/base/offer/index';
import { InfiniteGold, InfiniteGoldGuide } from './infiniteGoldViews';

const Poster = ({ picture, lines, ...props }: NodeProps & { picture: string; lines: [string, string] }) => (
  <Piece art="cell-on" size={[780, 340]} at={[0, 50]} {...props}>
    <node at={[-210, 0]}>
      <Piece art="rays" size={[320, 320]} with={moving('turn')} />
      <Fitted picture={picture} size={[290, 260]} with={moving('float')} />
    </node>
    <Text style="amount" fontSize={60} text={lines[0]} at={[160, 40]} />
    <Text style="strong" fontSize={28} text={lines[1]} at={[160, -44]} />
  </Piece>
);

const Gold = (props: NodeProps) => (
  <Poster picture={shopArt('gold-6')} lines={['首日无限金币', '金币不足，立即自动补足']} {...props} />
);

const Go = () => (
  <Button name="btnGo" kind="gold" text="立即体验" on={calls<InfiniteGold>('onGotGame')} at={[0, -196]} />
);

export const notice = (
  <Dialog name="infiniteGold" component={InfiniteGold} title="无限金币">
    <Gold />
    <Go />
  </Dialog>
);

export const guide = (
  <Dialog name="infiniteGoldGuide" component={InfiniteGoldGuide} title="新玩法">
    <Poster name="bg1" picture={art('game-landlord')} lines={['斗地主上线', '首日畅玩，金币输不完']} />
    <Gold name="bg2" />
    <Go />
    <RoundButton name="btnTips" icon="help" on={calls<InfiniteGoldGuide>('onBtnTips')} at={[-416, 266]} />
  </Dialog>
);
