import { Progress, part, Sprite } from '#engine';
import { fill, Text } from '#kit';
import { Corner } from '../Corner';
import { centreArt } from '../tableArt';
import { ExtraInfoLayer } from './ExtraInfoLayer';

export default (
  <node name="extraInfoLayer" with={[fill]} component={ExtraInfoLayer}>
    <Corner x="right" y="top">
      <Sprite name="netSpr" src={centreArt('status-wifi')} size={[32, 24]} at={[518, 270]} />
      <Text name="timeLabel" style="lightStrong" fontSize={20} at={[570, 270]} />
      <Sprite src={centreArt('status-battery')} at={[630, 270]} />
      <Sprite
        name="batteryNode"
        src={centreArt('status-battery-fill')}
        fill="horizontal"
        at={[628, 270]}
        with={[part(Progress)]}
      />
    </Corner>
  </node>
);
