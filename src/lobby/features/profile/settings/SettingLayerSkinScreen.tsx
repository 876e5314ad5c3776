import { Button, Dialog, Head, LinkRow, Row, Text, withTap } from '#kit';
import { actions, DialectChips, links, SoundSwitches } from './SettingPieces';
import { SettingLayer_commonSkin } from './settingLayer_commonSkin';

const WIDTH = 900;

const Player = () => (
  <node at={[0, 206]}>
    <Head width={84} at={[-398, 0]} />
    <Text name="Label_Name" style="heading" fontSize={30} align="left" size={[360, 44]} at={[-152, 0]} />
    <Button {...actions.cancellation} size={[184, 66]} at={[152, 0]} />
    <Button {...actions.logout} kind="gold" size={[194, 66]} at={[353, 0]} />
  </node>
);

const Links = () => (
  <Row spacingX={4} at={[0, -246]}>
    {links.map(({ name, text, ...tap }) => (
      <node {...withTap(tap, { name, size: [text.length * 22 + 36, 64] })}>
        <Text style="quiet" color="#14695D" text={text} />
      </node>
    ))}
  </Row>
);

export default (
  <Dialog
    name="settingLayer"
    component={SettingLayer_commonSkin}
    binds={{ Label_Head: 'head' }}
    panel="Layout_sp"
    title="设置"
    size={[980, 610]}
  >
    <Player />
    <SoundSwitches width={WIDTH} y={106} />
    <Text style="strong" text="配 音" at={[-398, -22]} />
    <DialectChips width={WIDTH - 110} at={[55, -22]} />
    <Row spacingX={12} at={[0, -160]}>
      {[actions.version, actions.cache, actions.permissions].map(action => (
        <LinkRow {...action} size={[292, 72]} />
      ))}
    </Row>
    <Links />
  </Dialog>
);
