import { calls, moves, type Puppet, Skeleton, Sprite } from '#engine';
import { art, CloseButton, Layer, Text, withTap } from '#kit';
import { autoPopMail } from './autoPopMail';

const { bob, fadeIn, go, spin } = moves;

const rays = { art: art('rays'), size: [620, 620] as [number, number] };
const closed = { art: 'envelope-gift', scale: 1.3 };

/** Flies in, and then hovers. */
const envelope: Puppet = {
  folder: 'hall:res/texture/mail/',
  animations: {
    animation1: {
      seconds: 0.5,
      layers: [
        { ...rays, move: fadeIn(500) },
        {
          ...closed,
          move: [go('x', 640, 0, 450, 'backOut'), go('y', 300, 0, 450), go('angle', -30, 0, 450, 'backOut')],
        },
      ],
    },
    animation2: {
      seconds: 24,
      layers: [
        { ...rays, move: spin(24_000) },
        { ...closed, move: bob(8, 2000) },
      ],
    },
  },
};

export default (
  <Layer name="autoPopMail" component={autoPopMail} dim={0.85}>
    <node {...withTap({ on: calls<autoPopMail>('openMail') }, { name: 'btnOpen', size: [460, 440] })}>
      <Skeleton name="ZW_Pop_Ani" puppet={envelope} at={[0, 50]} />
      <Text style="title" fontSize={44} text="您有新的邮件" at={[0, -130]} />
      <Text style="scene" text="点击信封查看" at={[0, -186]} />
      <Sprite name="ZW_Hand" src="hall:res/texture/mail/hand" at={[110, -44]} active={false} />
    </node>
    <CloseButton at={[590, 312]} />
  </Layer>
);
