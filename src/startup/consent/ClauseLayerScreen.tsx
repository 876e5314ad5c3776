import { Dialog, ScrollBox, Text } from '#kit';
import login from '../../../public/agreements/login.html?raw';
import privacy from '../../../public/agreements/privacy.html?raw';
import shared from '../../../public/agreements/shared.html?raw';
import user from '../../../public/agreements/user.html?raw';
import { ClauseLayer } from './clauseLayer';
import { clauseText } from './clauseText';

const WIDTH = 880;

const styles = {
  h1: { style: 'heading', align: 'center' },
  h2: { style: 'strong', color: '#0F4F47', align: 'left' },
  p: { style: 'body', fontSize: 24, lineHeight: 36, align: 'left' },
} as const;

const Clause = ({ name, page }: { name: string; page: string }) => (
  <node name={`${name}Layer`}>
    <ScrollBox name={`${name}ScrollView`} size={[WIDTH, 520]} at={[0, -22]}>
      {clauseText(page).map(({ kind, text }) => (
        <Text {...styles[kind]} text={text} overflow="wrap" size={[WIDTH, 0]} />
      ))}
    </ScrollBox>
  </node>
);

export default (
  <Dialog
    name="clauseLayer"
    component={ClauseLayer}
    binds={{ titleNode: 'title' }}
    title="服务条款"
    size={[980, 620]}
  >
    <Clause name="privacy" page={privacy} />
    <Clause name="protocol" page={user} />
    <Clause name="thirdList" page={shared} />
    <Clause name="loginList" page={login} />
  </Dialog>
);
