/*
 * Lays out the poster of the white lady, with her figure before turning rays on the left and her
 * title, skills and button on the right. Everything hangs under `AniNode`, whose opening clip
 * plays on load, so the close button moves in with the rest. The button is tied by name to a
 * method of `roleFaceLayer`, which also fills the stage.
 */
import { ClipPlayer, calls, part } from '#engine';
import { Button, CloseButton, DarkPlate, Layer, Text } from '#kit';
import { TurningRays } from '../../TurningRays';
import { RoleStage, SkillIcon } from '../RolePieces';
import { skillsOf, WHITE_LADY } from '../roleConfig';
import { roleFaceLayer } from './roleFaceLayer';

/**
 * Built once, when the module loads. Plates 116 high stand 128 apart, leaving a gap of 12: the
 * first at 20, the second at -108.
 */
const skills = skillsOf(WHITE_LADY).map(({ iconPath, name, summary, exVal }, i) => (
  <DarkPlate size={[480, 116]} at={[0, 20 - i * 128]}>
    <SkillIcon src={`hall:${iconPath}`} scale={0.9} at={[-180, 0]} />
    <Text style="title" fontSize={28} text={`${name}  +${exVal}%`} anchor={[0, 0.5]} at={[-120, 22]} />
    <Text style="light" fontSize={21} text={summary.replace('\n', '')} anchor={[0, 0.5]} at={[-120, -22]} />
  </DarkPlate>
));

export default (
  <Layer name="roleFaceLayer" component={roleFaceLayer} dim={0.88}>
    <node name="AniNode" with={[part(ClipPlayer, { defaultClip: 'open', playOnLoad: true })]}>
      <TurningRays width={900} at={[-250, 20]} />
      <RoleStage scale={0.95} at={[-250, 14]} />
      <node at={[290, 0]}>
        <Text style="scene" fontSize={30} text="传说角色 · 伴您入局" at={[0, 236]} />
        <Text style="title" fontSize={96} outlineWidth={10} text="白娘子" at={[0, 154]} />
        {skills}
        <Button
          name="btnGoto"
          kind="gold"
          text="去看看"
          size={[300, 92]}
          on={calls<roleFaceLayer>('onGotoBtn')}
          at={[0, -244]}
        />
      </node>
      <CloseButton at={[540, 290]} />
    </node>
  </Layer>
);
