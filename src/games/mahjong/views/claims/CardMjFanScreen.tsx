import { CardMjFan } from './CardMjFan';

export default <node name="cardMjFan" component={CardMjFan} />;
