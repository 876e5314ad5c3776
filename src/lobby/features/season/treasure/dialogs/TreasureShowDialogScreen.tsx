import { calls, component, fields, Label, List, Node, type NodeProps, RichText } from '#engine';
import { colored } from '#framework/format/colored';
import { baseUI } from '#framework/views/baseUI';
import { Dialog, Grid, Piece, refill, ScrollBox, ScrollList, Text } from '#kit';
import { faceOf } from '../awardFaces';
import { LOG_LENGTH } from '../define';
import { AwardItem } from '../items/AwardItem';
import type { Award, LogEntry } from '../records';
import { treasureData } from '../treasureData';

const WIDTH = 900;
const COLUMNS = 5;

const heightOf = ({ awards }: LogEntry): number => (awards.length > COLUMNS ? 350 : 200);

const Named = ({ award, ...props }: NodeProps & { award: Award }) => (
  <AwardItem face={faceOf(award)} nameColor="#3A2414" hasTip {...props} />
);

function LogItem({ entry }: { entry: LogEntry }) {
  const top = heightOf(entry) / 2;
  return (
    <Piece art="cell" size={[WIDTH, 2 * top]}>
      <RichText
        fontSize={22}
        color="#6B4A2E"
        text={`${entry.addtime} 抽奖 ${colored('#f65d3a', entry.count)} 次 获得奖励：`}
        anchor={[0, 0.5]}
        at={[24 - WIDTH / 2, top - 22]}
      />
      {entry.awards.map((award, i) => (
        <Named
          award={award}
          scale={0.88}
          at={[170 * ((i % COLUMNS) - 2), top - 106 - 150 * Math.floor(i / COLUMNS)]}
        />
      ))}
    </Piece>
  );
}

/** All prizes of the pool, or what the player has drawn lately. */
@component('TreasureShowDialogView')
export class TreasureShowDialogView extends fields(baseUI, {
  title: Label,
  pool: Node,
  prizes: Node,
  log: List,
  note: Label,
}) {
  private entries: readonly LogEntry[] = [];

  showPrizes(): void {
    this.title.text = '全部奖励';
    this.note.text = '按住奖励可查看详情';
    this.pool.active = true;
    const items = (treasureData.baseInfo?.page1?.prize_list ?? []).map(award => <Named award={award} />);
    refill(this.prizes, items);
  }

  showLog(): void {
    this.entries = treasureData.log;
    this.title.text = '抽奖记录';
    this.note.text = this.entries.length ? `仅显示最近${LOG_LENGTH}条记录` : '还没有抽奖记录，快去试试手气吧';
    if (!this.entries.length) this.note.node.y = 0;
    this.log.node.active = true;
    this.log.lengthOf = i => heightOf(this.entries[i]);
    this.log.numItems = this.entries.length;
  }

  onRow(row: Node, i: number): void {
    row.height = heightOf(this.entries[i]);
    refill(row, [<LogItem entry={this.entries[i]} />]);
  }
}

export default (
  <Dialog name="TreasureShowDialogView" component={TreasureShowDialogView} title="全部奖励" size={[980, 600]}>
    <ScrollBox name="pool" size={[WIDTH, 470]} at={[0, 5]} active={false}>
      <Grid name="prizes" columns={6} size={[WIDTH, 0]} spacingX={26} spacingY={84} padding={37} />
    </ScrollBox>
    <ScrollList
      name="log"
      size={[WIDTH, 470]}
      at={[0, 5]}
      spacingY={10}
      render={calls<TreasureShowDialogView>('onRow')}
      active={false}
    >
      <node size={[WIDTH, 200]} />
    </ScrollList>
    <Text name="note" style="quiet" at={[0, -254]} />
  </Dialog>
);

declare module '#framework/uibus/views' {
  interface Views {
    treasureShowDialogView: TreasureShowDialogView;
  }
}
