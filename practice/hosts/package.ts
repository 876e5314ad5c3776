import packaged from '../../assets/resources/config/package.json';
import { channelOf } from './channelOf';

/** What a practice build says of itself. */
export default { ...packaged, channelid: channelOf(location.search) };
