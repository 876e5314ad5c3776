import { type ComponentClass, calls, part, Button as Tap } from '#engine';
import { Column, Dialog, Piece, RoundButton, Text } from '#kit';
import type { CreateBoxRoom } from './createBoxRoom';
import { mahjongRules } from './mahjongRules';
import { RulesPage } from './RulesPage';
import type { CreateBoxRoomSK } from './rulePages';
import { shuangKouRules } from './shuangKouRules';

interface Props {
  view: ComponentClass;
  shuangKou: ComponentClass;
  mahjong: ComponentClass;
}

const tab: [width: number, height: number] = [160, 76];

const GameTab = ({ game, text }: { game: string; text: string }) => (
  <Piece
    art="tab-off"
    name={game}
    size={tab}
    with={[part(Tap, { on: calls<CreateBoxRoom>('showGameRule'), data: game, greys: false })]}
  >
    <Text style="strong" text={text} />
    <Piece art="tab-on" name="checkmark" size={tab}>
      <Text style="title" outline="" fontSize={26} text={text} />
    </Piece>
  </Piece>
);

export const CreateDialog = ({ view, shuangKou, mahjong }: Props) => (
  <Dialog panel="Sprite_BG" size={[1000, 620]} name="createBoxRoom" component={view} title="创建房间">
    <Column name="tabs" spacing={16} size={[tab[0], 480]} at={[-382, 0]}>
      <GameTab game="42038" text="双扣" />
      <GameTab game="42092" text="Tupalo" />
    </Column>
    <node name="holder" at={[96, -14]} />
    <node name="pages" active={false}>
      <RulesPage name="42038" view={shuangKou} rules={shuangKouRules}>
        <RoundButton
          name="btnTips"
          icon="help"
          width={56}
          on={calls<CreateBoxRoomSK>('onBtnShowTips')}
          at={[334, -130]}
        />
        <Piece art="panel-dark" name="tips" size={[228, 88]} at={[252, 24]} active={false}>
          <Text
            style="light"
            fontSize={22}
            text="规定时间内未出牌即被视为托管"
            overflow="wrap"
            size={[180, 0]}
          />
        </Piece>
      </RulesPage>
      <RulesPage name="42092" view={mahjong} rules={mahjongRules} />
    </node>
  </Dialog>
);
