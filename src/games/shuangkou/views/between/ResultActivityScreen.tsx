import { ResultActivity } from './ResultActivity';

export default <node name="resultActivity" component={ResultActivity} />;
