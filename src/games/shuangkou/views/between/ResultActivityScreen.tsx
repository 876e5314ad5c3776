import { StartLimitText } from '#games/common/views/between/index';
import { fill } from '#kit';
import { ResultActivity } from './ResultActivity';

export default (
  <node name="resultActivity" with={[fill]} component={ResultActivity}>
    <StartLimitText />
  </node>
);
