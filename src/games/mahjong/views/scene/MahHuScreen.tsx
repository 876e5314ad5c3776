import { MahHu } from '../../model/rules/MahHu';

export default <node name="mahHu" component={MahHu} />;
