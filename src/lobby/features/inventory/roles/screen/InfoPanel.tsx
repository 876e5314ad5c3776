/*
 * Builds the role screen's side panel: a heading with name, quality and motto, and beneath it
 * three bodies that occupy the same space. The skills are active at the start, while the story and
 * the voices begin inactive. Names and positions are set here; the components attached to the
 * nodes supply the texts and handle the presses.
 */
import { calls, moves, type NodeProps, type Puppet, Skeleton } from '#engine';
import {
  art,
  Badge,
  Button,
  Icon,
  Piece,
  ProgressBar,
  RoundButton,
  Row,
  ScrollBox,
  Tabs,
  Text,
  withTap,
} from '#kit';
import { Quality, SkillIcon } from '../RolePieces';
import { roleInfoPanel } from './roleInfoPanel';
import { roleSkillDetailPanel } from './roleSkillDetailPanel';
import { roleSkillPanel } from './roleSkillPanel';
import { roleSoundItem, roleSoundPanel } from './roleSoundPanel';

/**
 * The panel is 444 wide, so this leaves 26 on either side.
 */
const INNER = 392;
const left: [number, number] = [0, 0.5];

/**
 * The info button, the claim button and the claimed mark lie over one another at the upper right,
 * so they would overlap if shown together. The claim button also reaches across the place of
 * `value`.
 */
const Skill = (props: NodeProps) => (
  <Piece art="cell" size={[INNER, 146]} {...props} component={roleSkillDetailPanel}>
    <SkillIcon at={[-136, 14]} />
    <Text name="level" style="quiet" fontSize={20} at={[-136, -50]} />
    <Text name="skillName" style="strong" fontSize={28} anchor={left} at={[-74, 38]} />
    <Text name="value" style="amount" anchor={left} at={[48, 38]} />
    <Text name="summary" style="quiet" align="left" anchor={[0, 1]} at={[-74, 6]} />
    <RoundButton
      name="skillInfoBtn"
      icon="help"
      width={56}
      on={calls<roleSkillDetailPanel>('onSkillInfoBtn')}
      at={[158, 38]}
    />
    <Button
      name="getAwardBtn"
      kind="red"
      text="领取"
      size={[116, 56]}
      on={calls<roleSkillDetailPanel>('onGetAwardBtn')}
      at={[128, 38]}
    />
    <Text name="claimed" style="strong" color="#1F9A84" text="已领取" at={[134, 38]} />
  </Piece>
);

/**
 * The unlock button hangs below the panel, whose lower edge is at -242, while the button spans
 * -270 to -362. As a child of the skills it disappears with them when another body is shown. Its
 * label is a node with its own name, so that the text can change.
 */
const Skills = () => (
  <node name="skillPanel" component={roleSkillPanel}>
    <Text style="quiet" text="角色等级" anchor={left} at={[-190, 112]} />
    <ProgressBar name="levelBar" width={200} height={24} at={[10, 112]} />
    <Text name="roleLevel" style="amount" fontSize={24} anchor={[1, 0.5]} at={[192, 112]} />
    <Skill name="SKILL_1" at={[0, 16]} />
    <Skill name="SKILL_2" at={[0, -140]} />
    <Piece
      art="btn-gold"
      {...withTap(
        { on: calls<roleSkillPanel>('onUnlockBtn') },
        { name: 'unlockBtn', size: [300, 92], at: [72, -316] },
      )}
    >
      <Text name="unlockLabel" style="gold" fontSize={34} at={[0, 3]} />
    </Piece>
  </node>
);

/**
 * It has no component of its own, so its text must be set from outside.
 */
const Story = () => (
  <node name="storyPanel" active={false}>
    <ScrollBox size={[INNER, 330]} at={[0, -50]}>
      <Text name="story" fontSize={24} lineHeight={37} align="left" overflow="wrap" size={[INNER - 12, 0]} />
    </ScrollBox>
  </node>
);

/**
 * Four bars, 7 wide once turned upright, stand at -15, -5, 5 and 15. Because of the turn, `scaleX`
 * changes their height. Their periods differ, so they move out of step.
 */
const waves: Puppet = {
  layers: [520, 380, 620, 440].map((every, i) => ({
    art: art('progress-fill'),
    size: [30, 7],
    angle: 90,
    at: [i * 10 - 15, 0],
    move: moves.wave('scaleX', 0.3, 1.1, every),
  })),
};

/**
 * The whole row takes the tap. The icon and the waves share one place, so that one can stand in
 * for the other while the line plays.
 */
const Line = () => (
  <Piece
    art="cell"
    {...withTap({ on: calls<roleSoundPanel>('onPlayBtn') }, { name: 'line', size: [INNER, 74] })}
    component={roleSoundItem}
  >
    <Icon name="playIcon" icon="sound" width={44} at={[-158, 1]} />
    <Skeleton name="waves" puppet={waves} startAnimation="animation" size={[44, 44]} at={[-158, 1]} />
    <Text name="tip" fontSize={21} align="left" overflow="wrap" size={[268, 0]} at={[10, 1]} />
    <Badge name="newTag" text="新" at={[168, 20]} />
  </Piece>
);

/**
 * The scroll box starts empty. The sample row sits outside it under an inactive node, so it is not
 * itself seen or counted among the lines.
 */
const Voices = () => (
  <node name="soundPanel" component={roleSoundPanel} active={false}>
    <Tabs
      items={{ soundTab0: '登录语音', soundTab1: '大厅语音' }}
      on={calls<roleSoundPanel>('onSoundTab')}
      tab={[190, 60]}
      gap={12}
      at={[0, 92]}
    />
    <ScrollBox name="lines" size={[INNER, 272]} spacing={6} at={[0, -82]} />
    <node name="template" active={false}>
      <Line />
    </node>
  </node>
);

/**
 * The heading belongs to the panel and not to a body, so it stays while the bodies change.
 */
export const InfoPanel = (props: NodeProps) => (
  <Piece art="panel" name="info" size={[444, 484]} {...props} component={roleInfoPanel}>
    <Row spacing={16} size={[380, 56]} at={[0, 194]}>
      <Text name="roleName" style="heading" fontSize={42} />
      <Quality />
    </Row>
    <Text name="motto" style="quiet" anchor={left} at={[-190, 148]} />
    <Skills />
    <Story />
    <Voices />
  </Piece>
);
