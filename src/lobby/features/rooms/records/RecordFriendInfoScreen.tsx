import { Dialog, ScrollBox, Text } from '#kit';
import { recordFriendInfoLayer } from './recordFriendInfoLayer';
import { RecordItem_commonSkin } from './recordItem';
import { columns, Game, LEFT, left, score, WIDTH } from './ScoreColumns';

const Totals = () => (
  <node at={[0, 206]}>
    <Text style="strong" text="房间号" {...left} at={[LEFT, 22]} />
    <Text name="roomIdLabel" style="strong" {...left} at={[LEFT + 88, 22]} />
    <Text name="timeLabel" style="quiet" {...left} at={[LEFT, -20]} />
    {columns.map((x, i) => (
      <node at={[x, 0]}>
        <Text name={`namesLabel${i + 1}`} {...score} bold={false} fontSize={22} at={[0, 22]} />
        <Text name={`scoresLabel${i + 1}`} {...score} fontSize={30} at={[0, -20]} />
      </node>
    ))}
  </node>
);

export default (
  <Dialog
    name="recordFriendInfoLayer"
    component={recordFriendInfoLayer}
    binds={{ friendInfoContent: 'content', recordItemUC: 'ItemPrefab' }}
    title="战绩详情"
    size={[1000, 620]}
  >
    <Totals />
    <ScrollBox name="games" size={[WIDTH, 430]} spacing={0} at={[0, -62]} />
    <node name="templates" active={false}>
      <Game view={RecordItem_commonSkin} />
    </node>
  </Dialog>
);
