import { Backdrop, fill } from '#kit';
import { LAYOUT } from '../tiles/layout';
import { ExitGame } from './ExitGame';
import { Game } from './Game';
import { Tpmj } from './Tpmj';

export default (
  <node name="Canvas">
    <Backdrop picture="42092:res/texture/game/felt" />
    <node name="Game" component={Game} with={[fill]}>
      <node name="gameLayer" with={[fill]} />
    </node>
    <node name="exitGame" component={ExitGame} />
    <node name="tpmj" component={Tpmj} />
    <node name="runHorse" {...LAYOUT.marquee} />
  </node>
);
