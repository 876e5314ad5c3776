import { BlockInput, calls, List, Mask, type NodeProps, part, Skeleton, Sprite } from '#engine';
import { ZW_PATH_EMOTION } from '#games/common/model/talk/talkSets';
import { fill, Icon, Piece, RedDot, Tabs, Text, withTap } from '#kit';
import { EmotionPreview } from './EmotionPreview';
import type { TalkPanel } from './TalkPanel';

const WIDTH = 636;
const HEIGHT = 420;
/** Of the scene: just above the buttons of the own turn. */
const BOTTOM = -55;
const WELL: [number, number] = [420, 384];
/** The middle of the column of tabs. */
const TABS = -216;

const Phrases = () => (
  <List
    name="scrollView_Label"
    size={WELL}
    render={calls<TalkPanel>('fillPhrase')}
    onTap={calls<TalkPanel>('onPick')}
    with={[part(Mask)]}
  >
    <node name="content" size={[WELL[0], 0]}>
      <node name="row" size={[WELL[0], 66]}>
        <Text name="text" align="left" size={[330, 40]} at={[-21, 0]} />
        <Icon icon="sound" name="textSound" width={36} at={[170, 0]} />
        <Sprite name="sprLine" color="#DCC592" size={[380, 2]} at={[0, -32]} />
      </node>
    </node>
  </List>
);

const Emotions = () => (
  <List
    name="scrollView_Emoji"
    size={WELL}
    columns={3}
    spacingX={8}
    spacingY={8}
    padding={10}
    render={calls<TalkPanel>('fillEmotion')}
    onTap={calls<TalkPanel>('onPick')}
    with={[part(Mask)]}
  >
    <node name="content" size={[WELL[0], 0]}>
      <Piece art="cell" name="emoItem" size={[128, 112]}>
        <Sprite name="picture" src={`${ZW_PATH_EMOTION}btn_bq_xn1`} size={[100, 100]} at={[0, 1]} />
      </Piece>
    </node>
  </List>
);

const Choice = (props: Parameters<typeof Tabs>[0]) => <Tabs tab={[168, 78]} gap={8} vertical {...props} />;

const Preview = () => (
  <node name="displayBox" size={[152, 168]} anchor={[0.5, 0]} component={EmotionPreview} active={false}>
    <Sprite src={`${ZW_PATH_EMOTION}bubble`} size={[152, 152]} at={[0, 88]} />
    <Sprite src={`${ZW_PATH_EMOTION}bubble-tail`} at={[4, 6]} />
    <Skeleton name="Sprite_Emo" at={[0, 86]} />
  </node>
);

interface Props extends NodeProps {
  /** Where the panel's right edge is. */
  place: NodeProps;
}

/**
 * The chat's whole screen; its `component` is a `TalkPanel`. A tap beside the panel closes it. Both stay above the own
 * buttons and hand, so that the player can make his move meanwhile.
 */
export const TalkBoard = ({ place, ...props }: Props) => (
  <node name="talkLayer" with={[fill]} {...props}>
    <node
      name="touch"
      {...withTap(
        { on: calls<TalkPanel>('close') },
        { size: [2400, 800], anchor: [0.5, 0], at: [0, BOTTOM] },
      )}
    />
    <node name="panel" {...place}>
      <Piece
        art="panel"
        name="bg"
        size={[WIDTH, HEIGHT]}
        at={[-WIDTH / 2, BOTTOM + HEIGHT / 2]}
        with={[part(BlockInput)]}
      >
        <Choice
          items={{ phraseTab: '短语', emotionTab: '表情' }}
          on={calls<TalkPanel>('onTab')}
          at={[TABS, 100]}
        />
        <RedDot name="talkRed0" at={[-140, 174]} />
        <RedDot name="talkRed1" at={[-140, 88]} />
        <Choice
          items={{ freeSet: '常用', mascotSet: '小岚' }}
          on={calls<TalkPanel>('onSet')}
          at={[TABS, -100]}
        />
        <Icon icon="lock" name="lock" width={34} at={[TABS - 52, -142]} />
        <Sprite name="well" src={`${ZW_PATH_EMOTION}well`} size={WELL} at={[90, 0]}>
          <Phrases />
          <Emotions />
        </Sprite>
        <Preview />
      </Piece>
    </node>
  </node>
);
