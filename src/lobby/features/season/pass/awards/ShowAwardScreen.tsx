import { Sprite } from '#engine';
import { Dialog, Grid, Text } from '#kit';
import { passArt } from '../art';
import { rivEvivEdavShowAward } from './rivEvivEdavShowAward';
import { Slot } from './Slot';

interface ColumnProps {
  lane: 'plain' | 'gold';
  title: string;
  list: string;
  columns: number;
  x: number;
}

/** There are seven kinds at the most, so all of them are in view. */
const Column = ({ lane, title, list, columns, x }: ColumnProps) => (
  <Sprite src={passArt(`lane-${lane}`)} size={[columns * 112 + 52, 410]} at={[x, -20]}>
    <Sprite src={passArt(`crest-${lane}`)} scale={0.7} at={[0, 146]} />
    <Text
      style="strong"
      fontSize={30}
      color={lane === 'gold' ? '#6A3308' : '#24508F'}
      text={title}
      at={[0, 78]}
    />
    <Grid
      name={list}
      columns={columns}
      spacing={16}
      size={[columns * 112 - 16, 0]}
      anchor={[0.5, 1]}
      at={[0, 40]}
    />
  </Sprite>
);

export default (
  <Dialog name="rivEvivEdavShowAward" component={rivEvivEdavShowAward} title="奖励一览" size={[1000, 540]}>
    <Column lane="plain" title="免费奖励" list="listContentBase" columns={3} x={-260} />
    <Column lane="gold" title="diz奖励" list="listContentPremium" columns={4} x={204} />
    <Slot name="listItem" active={false} />
  </Dialog>
);
