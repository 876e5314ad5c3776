import { Component, component, type NodeProps, part, Sprite } from '#engine';
import { type Look, showFace } from '#lobby/base/boxes/showFace';

export const treasureArt = (name: string): string => `hall:res/texture/treasure/${name}`;

export const BEAD = treasureArt('bead');
export const TOKEN = 'hall:res/texture/parts/ingot';

/** The dark red ground of everything that stands on the New Year scenery. */
export const Wine = (props: NodeProps) => <Sprite name="panel" src={treasureArt('panel-wine')} {...props} />;

@component('TreasurePicture')
class TreasurePicture extends Component {
  look: Look = {};

  override onLoad(): void {
    showFace(this.node, this.look);
  }
}

/** A picture or an animation, as large as the `size` allows. */
export const Picture = ({ look, ...props }: NodeProps & { look: Look }) => (
  <node name="picture" {...props} with={[part(TreasurePicture, { look })]} />
);
