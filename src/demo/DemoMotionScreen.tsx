/*
 * Puts every look of a skeleton above a row of ready clips, each with its name below. The clips
 * start by themselves on load, while DemoMotion sets the skeletons going.
 */
import { ClipPlayer, type LookName, part, Skeleton } from '#engine';
import { readyClips } from '#engine/animation/readyClips';
import { Icon, Page, Text } from '#kit';
import { DemoMotion } from './demoMotion';

/**
 * The Record type asks for an entry for every look, even an empty one. Ten fill two rows of five;
 * an eleventh, at i = 10, would land on the sixth.
 */
const looks: Record<LookName, { art?: string; text?: string }> = {
  burst: { text: '炸弹' },
  badge: { art: 'icon-trophy' },
  glow: { art: 'icon-gift' },
  ring: { art: 'head-3' },
  figure: { art: 'head-1' },
  flyer: {},
  sweep: { art: 'btn-gold' },
  curtain: { text: '今日特惠' },
  flip: {},
  banner: { text: '恭喜发财' },
};

/**
 * DemoMotion plays these two by name, so both have to be there for each skeleton.
 */
const animations = { once: { seconds: 1.5 }, on: { seconds: 1 } };

/** What skeletons can look like, and the clips that every node can play. */
export default (
  <Page name="demoMotion" component={DemoMotion} title="动画" background="bg-table">
    {Object.entries(looks).map(([name, look], i) => (
      <node at={[-520 + (i % 5) * 260, i < 5 ? 170 : -70]}>
        <Skeleton puppet={{ look: name as LookName, animations, ...look }} size={[190, 170]} />
        <Text style="light" text={name} at={[0, -104]} />
      </node>
    ))}
    {Object.keys(readyClips).map((clip, i) => (
      <node at={[-585 + i * 130, -265]}>
        <Icon icon="star" width={72} with={[part(ClipPlayer, { defaultClip: clip, playOnLoad: true })]} />
        <Text style="light" text={clip} at={[0, -66]} />
      </node>
    ))}
  </Page>
);
