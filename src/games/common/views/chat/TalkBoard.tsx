import { BlockInput, calls, List, Mask, type NodeProps, part, Skeleton, Sprite } from '#engine';
import { ZW_PATH_EMOTION } from '#games/common/model/talk/talkSets';
import { fill, Icon, Piece, RedDot, Tabs, Text, withTap } from '#kit';
import { EmotionPreview } from './EmotionPreview';
import type { TalkPanel } from './TalkPanel';

const WIDTH = 468;
const WELL = 420;

const Phrases = ({ height }: { height: number }) => (
  <List
    name="scrollView_Label"
    size={[WELL, height]}
    render={calls<TalkPanel>('fillPhrase')}
    onTap={calls<TalkPanel>('onPick')}
    with={[part(Mask)]}
  >
    <node name="content" size={[WELL, 0]}>
      <node name="row" size={[WELL, 66]}>
        <Text name="text" align="left" size={[330, 40]} at={[-21, 0]} />
        <Icon icon="sound" name="textSound" width={36} at={[170, 0]} />
        <Sprite name="sprLine" color="#DCC592" size={[380, 2]} at={[0, -32]} />
      </node>
    </node>
  </List>
);

const Emotions = ({ height }: { height: number }) => (
  <List
    name="scrollView_Emoji"
    size={[WELL, height]}
    columns={3}
    spacingX={8}
    spacingY={8}
    padding={10}
    render={calls<TalkPanel>('fillEmotion')}
    onTap={calls<TalkPanel>('onPick')}
    with={[part(Mask)]}
  >
    <node name="content" size={[WELL, 0]}>
      <Piece art="cell" name="emoItem" size={[128, 112]}>
        <Sprite name="picture" src={`${ZW_PATH_EMOTION}btn_bq_xn1`} size={[100, 100]} at={[0, 1]} />
      </Piece>
    </node>
  </List>
);

const Preview = () => (
  <node name="displayBox" size={[152, 168]} anchor={[0.5, 0]} component={EmotionPreview} active={false}>
    <Sprite src={`${ZW_PATH_EMOTION}bubble`} size={[152, 152]} at={[0, 88]} />
    <Sprite src={`${ZW_PATH_EMOTION}bubble-tail`} at={[4, 6]} />
    <Skeleton name="Sprite_Emo" at={[0, 86]} />
  </node>
);

interface Props extends NodeProps {
  height: number;
  /** Where the panel's right edge is. */
  place: NodeProps;
}

/** The chat's whole screen; its `component` is a `TalkPanel`. A tap beside the panel closes it. */
export const TalkBoard = ({ height, place, ...props }: Props) => {
  const top = height / 2 - 58;
  const well = height - 204;
  return (
    <node name="talkLayer" with={[fill]} {...props}>
      <node name="touch" {...withTap({ on: calls<TalkPanel>('close') }, { with: [fill] })} />
      <node name="panel" {...place}>
        <Piece art="panel" name="bg" size={[WIDTH, height]} at={[-WIDTH / 2, 0]} with={[part(BlockInput)]}>
          <Tabs
            items={{ phraseTab: '短语', emotionTab: '表情' }}
            on={calls<TalkPanel>('onTab')}
            tab={[205, 68]}
            gap={10}
            at={[0, top]}
          />
          <RedDot name="talkRed0" at={[-14, top + 28]} />
          <RedDot name="talkRed1" at={[201, top + 28]} />
          <Sprite name="well" src={`${ZW_PATH_EMOTION}well`} size={[WELL, well]} at={[0, -2]}>
            <Phrases height={well} />
            <Emotions height={well} />
          </Sprite>
          <Tabs
            items={{ freeSet: '常用', mascotSet: '小岚' }}
            on={calls<TalkPanel>('onSet')}
            tab={[205, 64]}
            gap={10}
            at={[0, -top - 2]}
          />
          <Icon icon="lock" name="lock" width={34} at={[50, -top - 1]} />
          <Preview />
        </Piece>
      </node>
    </node>
  );
};
