import { type Clip, ClipPlayer, Component, component, type NodeProps, part } from '#engine';
import { TitlePlate } from './Dialog';
import { Icon, Piece } from './Piece';

const clips: Record<string, Clip> = {
  animation1: {
    seconds: 0.6,
    motions: [
      { of: 'rays', scale: { 0: 0.3, 100: [1, 'cubicOut'] }, opacity: { 0: 0, 60: 1 } },
      { of: 'gift', scale: { 0: 0.2, 80: [1, 'backOut'] }, opacity: { 0: 0, 30: 1 } },
      { of: 'titleBg', scaleX: { 0: 0.3, 60: [1, 'cubicOut'] }, opacity: { 0: 0, 40: 1 } },
    ],
  },
  animation2: { seconds: 20, loops: true, motions: [{ of: 'rays', angle: { 0: 0, 100: -360 } }] },
};

@component('AwardSceneryPlayer')
class AwardSceneryPlayer extends Component {
  override onLoad(): void {
    const player = this.getComponent(ClipPlayer)!;
    player.on('finished', ({ name }) => {
      if (name === 'animation1') player.play('animation2');
    });
  }

  override onEnable(): void {
    this.getComponent(ClipPlayer)!.play('animation1');
  }
}

/** The rays and the title of every reward popup. They burst out whenever they are shown, and then turn. */
export const AwardScenery = (props: NodeProps) => (
  <node name="scenery" {...props} with={[part(ClipPlayer, { clips }), part(AwardSceneryPlayer)]}>
    <Piece art="rays" size={[860, 860]} at={[0, 25]} />
    <Icon name="gift" icon="gift" width={150} at={[0, 243]} />
    <TitlePlate text="恭喜获得" fontSize={44} size={[460, 84]} at={[0, 125]} />
  </node>
);
