/*
 * Lays out the role screen: the backdrop, the role's figure with its buttons, the column of cards
 * and the info panel. Buttons name their handlers as strings, which lead to roleSkinPanel for the
 * figure's side and to roleTopPanel for help and money. Node names matter as well, since the
 * components' fields carry the same names.
 */
import { calls, Edges, moves, type Puppet, part, Skeleton, Sprite, scatter } from '#engine';
import { art, fill, NamedRoundButton, Page, RedDot, Switch, Text, withTap } from '#kit';
import { RoleCards, RoleStage } from '../RolePieces';
import { InfoPanel } from './InfoPanel';
import { roleLayer } from './roleLayer';
import { roleSkinPanel } from './roleSkinPanel';
import { roleTopPanel } from './roleTopPanel';

/**
 * leadTo in roleSkinPanel plays this under the name "animation". The frame is gone after 360 ms
 * and the stars after 500 ms, so both fit into the 0.6 seconds.
 */
const sparks: Puppet = {
  animations: {
    animation: {
      seconds: 0.6,
      layers: [
        { art: art('head-frame'), until: 360, move: moves.grow(0.35, 0.7, 360) },
        ...scatter({ art: art('icon-star'), size: [22, 22] }, { count: 7, reach: 70, ms: 500 }),
      ],
    },
  },
};

/**
 * The tap area is a sibling of the scenery, so it keeps its size when changeInfoPanel zooms the
 * scenery. clickEffect must stay a direct child of this node, because leadTo places it in this
 * node's coordinates. backBtn starts hidden to match the skill panel, as roleLayer sends no
 * changeInfoPanel when it opens.
 */
const Display = () => (
  <node name="skin" component={roleSkinPanel}>
    {/* From here it grows to the top bar and to the screen's lower edge, and the figure keeps its shoes. */}
    <node name="scenery" at={[-115, 82]}>
      <RoleStage scale={0.94} at={[0, -102]} />
    </node>
    <node
      {...withTap(
        { on: calls<roleSkinPanel>('onFigure') },
        { name: 'figureTap', size: [340, 580], at: [-115, -20] },
      )}
    />
    <NamedRoundButton
      name="infoBtn"
      icon="task"
      text="故事"
      on={calls<roleSkinPanel>('onInfoBtn')}
      at={[195, -293]}
    >
      <RedDot name="infoRed" at={[26, 26]} />
    </NamedRoundButton>
    <NamedRoundButton
      name="soundBtn"
      icon="sound"
      text="语音"
      on={calls<roleSkinPanel>('onSoundBtn')}
      at={[283, -293]}
    >
      <RedDot name="soundRed" at={[26, 26]} />
    </NamedRoundButton>
    <NamedRoundButton
      name="backBtn"
      icon="back"
      text="返回"
      on={calls<roleSkinPanel>('onBackBtn')}
      at={[600, -293]}
      active={false}
    />
    <node name="bombUpTip" at={[-495, -311]}>
      <Text style="scene" fontSize={22} text="提牌特效" at={[-104, 0]} />
      <Switch name="bombUpTipBtn" on={calls<roleSkinPanel>('onBombUpTipBtn')} />
    </node>
    <Skeleton name="clickEffect" puppet={sparks} />
  </node>
);

/**
 * Both components sit on the page's own node, which is why "top" is bound to "roleLayer".
 */
export default (
  <Page
    name="roleLayer"
    component={[roleTopPanel, roleLayer]}
    binds={{ top: 'roleLayer' }}
    title="角色"
    help={calls<roleTopPanel>('roleDesBtn')}
    money={calls<roleTopPanel>('onBtnShop')}
  >
    <Sprite name="dusk" color="#0B3B36" opacity={76} with={[fill]} />
    <Sprite
      name="shore"
      src={art('shade-top')}
      size={[1334, 300]}
      angle={180}
      with={[part(Edges, { left: 0, right: 0, bottom: 0 })]}
    />
    <Display />
    <RoleCards line="column" at={[-545, 241]} />
    <InfoPanel at={[421, 7]} />
  </Page>
);
