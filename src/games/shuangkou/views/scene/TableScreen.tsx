import { Edges, part, Sprite } from '#engine';
import { fill } from '#kit';
import { Cover } from '#kit/cover';
import { BaseLayer } from './BaseLayer';
import { ExitGame } from './ExitGame';
import { Game } from './Game';
import { BESIDE_COUNTER, MarqueePlace } from './MarqueePlace';
import { Vqsq } from './Vqsq';

/** The bare table. The scene's root opens all that lies on it. */
export default (
  <node name="Canvas" component={[Vqsq, ExitGame, Game, BaseLayer]}>
    <Sprite
      name="sprBg"
      src="hall:res/texture/publicDyna/LobbyBg/img_game_bg"
      size={[1680, 1000]}
      with={[part(Cover)]}
    />
    <node name="gameLayer" with={[fill]} />
    <node name="runHorse" size={[600, 48]} with={[part(Edges, BESIDE_COUNTER)]} component={MarqueePlace} />
  </node>
);
