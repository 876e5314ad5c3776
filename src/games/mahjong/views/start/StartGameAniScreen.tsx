import { Skeleton } from '#engine';
import { TableHead } from '#games/common/views/head/index';
import { ALL_SEATS } from '../../model/config/seats';
import { startPuppet } from './puppets';
import { StartGameAni } from './StartGameAni';

export default (
  <node name="startGameAni" component={StartGameAni}>
    <Skeleton name="opening" puppet={startPuppet} active={false} />
    {ALL_SEATS.map(local => (
      <TableHead name={`playerHeads_${local}`} width={116} opacity={0} />
    ))}
  </node>
);
