import { calls, Edges, part, Sprite } from '#engine';
import { Button, Column, Icon, Page, Piece, Row, Text, withTap } from '#kit';
import { NightPlate, Place, RankBoard, RankRow, rankArt } from '#lobby/base/ranks/index';
import { typeToBangDan } from './boardTexts';
import { BoardType } from './replies';
import { shuangKouRankLayer } from './shuangKouRankLayer';

const GOLD = '#FFE49A';
const JADE = '#14695D';
const TAB: [number, number] = [132, 76];

const BoardButton = ({ name, type }: { name: string; type: number }) => (
  <Piece
    art="cell"
    {...withTap(
      { on: calls<shuangKouRankLayer>('onBtnShowBangDan'), data: type, greys: false },
      { name, size: TAB },
    )}
  >
    <Text style="strong" fontSize={28} color="#6B4A2E" text={typeToBangDan[type].name} />
    <Piece art="tab-on" name="checkmark" size={TAB} active={false}>
      <Text style="title" outline="" fontSize={28} text={typeToBangDan[type].name} />
    </Piece>
  </Piece>
);

const Tier = () => (
  <node size={[512, 56]}>
    <Sprite color="#FFFFFF" opacity={18} size={[512, 56]} />
    <Place width={54} color={GOLD} textWidth={84} at={[-198, 0]} />
    <Icon icon="coin" width={34} at={[-124, 0]} />
    <Text name="gold" style="number" color={GOLD} align="left" size={[92, 36]} at={[-56, 0]} />
    <Text name="prop" style="light" fontSize={22} size={[124, 34]} at={[56, 0]} />
    <Text name="cerf" style="light" fontSize={22} size={[124, 34]} at={[184, 0]} />
  </node>
);

const Prizes = () => (
  <NightPlate size={[544, 520]} at={[-216, 3]}>
    <Icon icon="trophy" width={54} at={[-92, 224]} />
    <Text style="title" fontSize={32} text="排名奖励" at={[16, 224]} />
    <Column name="ZW_awardNodeBG" spacing={6} size={[512, 432]} at={[0, -30]}>
      {Array.from({ length: typeToBangDan[BoardType.month].tiers }, () => (
        <Tier />
      ))}
    </Column>
  </NightPlate>
);

const Standings = () => (
  <Piece art="panel" size={[574, 520]} at={[356, 3]}>
    {Object.entries({ 排名: -218, 玩家: -110, 积分: 180 }).map(([text, x]) => (
      <Text style="strong" fontSize={22} color={JADE} text={text} at={[x, 224]} />
    ))}
    <RankBoard name="ZW_PlayerInfo_List" size={[524, 404]} at={[0, 0]}>
      <RankRow size={[524, 68]}>
        <Text name="txtName" style="strong" align="left" size={[250, 38]} at={[-30, 0]} />
        <Text name="txtScore" style="strong" color={JADE} size={[130, 38]} at={[180, 0]} />
      </RankRow>
    </RankBoard>
    <Text style="quiet" fontSize={20} text="榜单10分钟自动刷新" at={[0, -226]} />
  </Piece>
);

const Figure = ({ caption, name, x }: { caption: string | { name: string }; name: string; x: number }) => (
  <node at={[x, 0]}>
    <Text
      style="light"
      fontSize={20}
      size={[200, 28]}
      at={[0, 20]}
      {...(typeof caption === 'string' ? { text: caption } : caption)}
    />
    <Text name={name} style="number" color={GOLD} fontSize={30} size={[200, 40]} at={[0, -14]} />
  </node>
);

const OwnRow = () => (
  <NightPlate name="ZW_bottomNode" size={[698, 88]} at={[-293, -314]}>
    <Figure caption="我的排行" name="ZW_Personal_txtRank" x={-224} />
    <Figure caption={{ name: 'ZW_Personal_txtBangDan' }} name="ZW_Personal_txtScore" x={0} />
    <Figure caption="榜单结束剩余" name="ZW_Personal_txtLeftDay" x={224} />
  </NightPlate>
);

const MainButton = (props: Parameters<typeof Button>[0]) => (
  <Button kind="gold" size={[292, 88]} {...props} />
);

const Buttons = () => (
  <Row spacing={16} anchor={[1, 0.5]} at={[643, -314]}>
    <Button
      name="ZW_btnGetAward"
      text="领取证书"
      size={[266, 88]}
      on={calls<shuangKouRankLayer>('onBtnGetCertificate')}
    />
    <MainButton name="ZW_btnGoMatch" text="前往比赛" on={calls<shuangKouRankLayer>('onBtnGoGame')} />
    <MainButton name="ZW_btnGoApply" text="立即报名" on={calls<shuangKouRankLayer>('onBtnApply')} />
    <MainButton
      name="ZW_btnNotStart"
      looksOff
      text="即将开赛"
      on={calls<shuangKouRankLayer>('onBtnNotStart')}
    />
  </Row>
);

export default (
  <Page
    name="shuangKouRankLayer"
    component={shuangKouRankLayer}
    title="双扣线上赛"
    background={rankArt('bg-stage')}
    shade={false}
    help={calls<shuangKouRankLayer>('onBtnRule')}
  >
    <Column name="ZW_btnNodeLeft" spacing={14} size={[132, 260]} at={[-574, 130]}>
      <BoardButton name="ZW_btnRankExperience" type={BoardType.tiYan} />
      <BoardButton name="ZW_btnRankHalfMonth" type={BoardType.halfMonth} />
      <BoardButton name="ZW_btnRankTotal" type={BoardType.month} />
    </Column>
    <Prizes />
    <Standings />
    <OwnRow />
    <Buttons />
    <NightPlate size={[280, 68]} with={[part(Edges, { right: 118, top: 22, keepSafe: true })]}>
      <Text style="light" text="我的积分" at={[-68, 0]} />
      <Text name="ZW_Top_txtScore" style="number" color={GOLD} fontSize={30} size={[130, 40]} at={[58, 0]} />
    </NightPlate>
  </Page>
);
