import { calls, Sprite } from '#engine';
import { TableHead } from '#games/common/views/head/index';
import { fill, Piece, Row, Text, withTap } from '#kit';
import { ENUM_PROP_TYPE } from '../../model/tiles/Constants';
import type { At } from '../tiles/layout';
import { PlayerInfoLayer } from './PlayerInfoLayer';

/** By local seat, each beside its head. */
const PLACES: At[] = [
  [-320, 150],
  [-330, -150],
  [320, 150],
  [-70, 220],
];

const PROPS: [kind: number, picture: string][] = [
  [ENUM_PROP_TYPE.TYPE_PROP_HEART, 'hall:res/texture/table/hits/hit-heart'],
  [ENUM_PROP_TYPE.TYPE_PROP_BOMB, 'hall:res/texture/table/hits/bomb'],
  [ENUM_PROP_TYPE.TYPE_PROP_TEA, 'hall:res/texture/public/Prop/img_prop_10400'],
  [ENUM_PROP_TYPE.TYPE_PROP_ROSE, 'hall:res/texture/public/Prop/img_prop_10402'],
  [ENUM_PROP_TYPE.TYPE_PROP_TOMATO, 'res/texture/detail/tomato'],
];

const Line = ({ name, at }: { name: string; at: At }) => (
  <Text name={name} fontSize={22} align="left" size={[184, 30]} at={at} />
);

const Props = ({ local }: { local: number }) => (
  <node name="PropNode" at={[0, -92]}>
    <Row spacingX={4} at={[0, 0]}>
      {PROPS.map(([kind, picture]) => (
        <Piece
          art="cell"
          name={`btn_emtion_${kind + 1}`}
          size={[72, 68]}
          {...withTap({ on: calls<PlayerInfoLayer>('onProp'), data: { local, kind } })}
        >
          <Sprite src={picture} size={[50, 50]} />
        </Piece>
      ))}
    </Row>
    <Row spacingX={2} anchor={[1, 0.5]} at={[186, 192]}>
      <Text style="quiet" fontSize={20} text="表情" />
      <Text name="cost_text" style="amount" fontSize={20} />
      <Text style="quiet" fontSize={20} text="/次" />
    </Row>
  </node>
);

const Card = ({ local }: { local: number }) => (
  <node name={`playerInfo_${local}`} with={[fill]} active={false}>
    <node
      name="click_bg"
      {...withTap({ on: calls<PlayerInfoLayer>('onCard'), data: local }, { with: [fill] })}
    />
    <Piece art="panel" name="bg_spr" size={[430, 300]} at={PLACES[local]}>
      <TableHead name="head_spr" width={72} at={[-146, 82]} />
      <Text name="name" style="heading" fontSize={26} align="left" size={[170, 36]} at={[-7, 100]} />
      <Text name="id" style="quiet" align="left" size={[270, 30]} at={[43, 64]} />
      <Line name="game_num" at={[-94, 12]} />
      <Line name="win_num" at={[98, 12]} />
      <Line name="game_winrate" at={[-94, -26]} />
      <Line name="escape_num" at={[98, -26]} />
      <Props local={local} />
    </Piece>
  </node>
);

export default (
  <node name="playerInfoLayer" with={[fill]} component={PlayerInfoLayer}>
    {PLACES.map((_, local) => (
      <Card local={local} />
    ))}
  </node>
);
