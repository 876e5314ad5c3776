import { calls, Edges, type NodeProps, part, Sprite } from '#engine';
import { Badge, Button, CheckBox, fill, Grid, NamedRoundButton, Piece, ScrollBox, Text, withTap } from '#kit';
import { moving } from '#lobby/base/offer/index';
import { BEAD, Wine } from '../items/parts';
import { TreasureDrawPage } from './treasureDrawPage';
import type { TreasureView } from './treasureView';

const GREETING = '卯兔迎春，恭贺新年！农历新年之际，愿天下牌友万事顺遂，大展宏“兔”！';

interface CostProps extends NodeProps {
  kind: 'jade' | 'gold';
  draws: number;
}

const Cost = ({ kind, draws, ...props }: CostProps) => (
  <node {...props}>
    <Text style={kind} fontSize={32} text={`抽${draws}次`} at={[-48, 3]} />
    <Sprite src={BEAD} size={[44, 44]} at={[38, 3]} />
    <Text style={kind} fontSize={26} text={`x${draws}`} anchor={[0, 0.5]} at={[62, 3]} />
  </node>
);

const DrawButtons = () => (
  <node size={[600, 170]} with={[part(Edges, { bottom: 0, horizontalCenter: 0 })]}>
    <Piece
      art="btn-jade"
      {...withTap(
        { on: calls<TreasureView>('onBtnLotteryOne') },
        { name: 'btnDrawOne', size: [280, 88], at: [-155, 0] },
      )}
    >
      <Cost name="costLook" kind="jade" draws={1} />
      <node name="freeLook" with={moving('pulse')}>
        <Text style="jade" fontSize={34} text="本次免费" at={[0, 3]} />
      </node>
    </Piece>
    <Text name="freeTime" style="scene" outline="#6A1410" fontSize={22} at={[-155, -62]} />
    <Piece
      art="btn-gold"
      {...withTap(
        { on: calls<TreasureView>('onBtnLotteryTen') },
        { name: 'btnDrawTen', size: [280, 88], at: [155, 0] },
      )}
    >
      <Cost kind="gold" draws={10} />
    </Piece>
    <Badge text="必得稀有" at={[242, 48]} />
  </node>
);

/** On a high screen the scenery's rabbits sit between these and the notes below. */
const Prizes = () => (
  <Wine size={[300, 500]} with={[part(Edges, { right: 24, top: 112, keepSafe: true })]}>
    <Text style="number" text="可获得以下奖励" at={[0, 220]} />
    <ScrollBox name="prizes" size={[288, 376]} at={[0, 14]}>
      <Grid
        name="strip"
        columns={2}
        size={[288, 0]}
        spacingX={20}
        spacingY={6}
        padding={10}
        alignX="center"
      />
    </ScrollBox>
    <Button text="全部奖励" size={[190, 64]} at={[0, -208]} on={calls<TreasureDrawPage>('onBtnRewards')} />
  </Wine>
);

const Skip = () => (
  <Wine size={[200, 64]} with={[part(Edges, { right: 24, bottom: 43, keepSafe: true })]}>
    <CheckBox
      name="skip"
      style="light"
      text="跳过动画"
      at={[-64, 0]}
      on={calls<TreasureDrawPage>('onToggleDraw')}
    />
  </Wine>
);

interface RoundProps extends Omit<Parameters<typeof NamedRoundButton>[0], 'with'> {
  left: number;
}

/** At the lower edge. Its name stands out on the red scene. */
export const Round = ({ left, ...props }: RoundProps) => (
  <NamedRoundButton outline="#6A1410" with={[part(Edges, { left, bottom: 15, keepSafe: true })]} {...props} />
);

const Notes = () => (
  <Wine size={[272, 172]} with={[part(Edges, { left: 24, bottom: 138, keepSafe: true })]}>
    <Text
      name="dates"
      style="link"
      bold
      fontSize={20}
      overflow="wrap"
      align="left"
      size={[248, 0]}
      at={[0, 42]}
    />
    <Text
      style="light"
      fontSize={20}
      text={GREETING}
      overflow="wrap"
      align="left"
      size={[248, 0]}
      at={[0, -31]}
    />
  </Wine>
);

export const DrawPage = () => (
  <node name="drawPage" component={TreasureDrawPage} with={[fill]}>
    <Notes />
    <Round name="btnLog" icon="task" text="记录" on={calls<TreasureDrawPage>('onBtnLog')} left={117} />
    <Prizes />
    <Skip />
    <DrawButtons />
  </node>
);
