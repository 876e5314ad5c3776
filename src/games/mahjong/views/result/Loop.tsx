import { Component, component, type Layer, type NodeProps, part, Skeleton } from '#engine';

@component('Loop_42092')
class LoopPlayer extends Component {
  override onEnable(): void {
    this.getComponent(Skeleton)?.setAnimation(0, 'animation', true);
  }
}

/** Layers that move for as long as they are seen. */
export const Loop = ({ layers, ...props }: NodeProps & { layers: Layer[] }) => (
  <Skeleton
    puppet={{ layers, animations: { animation: { seconds: 60 } } }}
    {...props}
    with={[part(LoopPlayer)]}
  />
);
