import { GameCenter } from '../../model/presenter/GameCenter';

export default <node name="gameCenter" component={GameCenter} />;
