import { EffectLayer } from './EffectLayer';

export default <node name="effectLayer" component={EffectLayer} />;
