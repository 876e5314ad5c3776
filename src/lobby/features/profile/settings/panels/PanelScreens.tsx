import { Dialog, FormRow, Icon, Text } from '#kit';
import { Paragraph, Prose } from '../../Prose';
import { SetCertificateLayer, SetGuardLayer, setGamblingLayer } from './notices';
import { SetVersionLayer } from './setVersionLayer';

const DIALOG: [number, number] = [880, 560];
const SHEET: [number, number] = [800, 456];

export const certificate = (
  <Dialog name="setCertificateLayer" component={SetCertificateLayer} title="资质登载" size={DIALOG}>
    <Prose size={SHEET} at={[0, -14]}>
      <Paragraph name="TipsNode" width={748} />
    </Prose>
  </Dialog>
);

const prohibitions = [
  '本游戏仅供休闲娱乐，不得用于任何形式的牟利或赌博。以下行为一律禁止：',
  '1. 利用本游戏进行赌博，或为赌博提供便利；',
  '2. 传播危害国家安全、损害国家荣誉和利益的信息，或传播淫秽、暴力内容；',
  '3. 散布违反法律法规、扰乱社会秩序、破坏国家领土完整的谣言。',
  '如果您发现上述行为，请向所在渠道的客服举报，或通过大厅的反馈工单告诉我们。感谢您和我们一起维护健康的游戏环境。',
];

export const gambling = (
  <Dialog name="setGamblingLayer" component={setGamblingLayer} size={[880, 520]}>
    <Prose heading="《严禁作弊与赌博声明》" paragraphs={prohibitions} size={[800, 440]} />
  </Dialog>
);

export const guard = (
  <Dialog name="setGuardLayer" component={SetGuardLayer} title="家长监护" size={[560, 300]}>
    <Icon icon="friends" width={104} at={[0, -10]} />
  </Dialog>
);

export const version = (
  <Dialog name="setVersionLayer" component={SetVersionLayer} title="应用版本" size={[880, 480]}>
    <FormRow text="应用版本：" size={[800, 76]} at={[0, 138]}>
      <Text name="appVer" anchor={[0, 0.5]} at={[-236, 1]} />
    </FormRow>
    <Prose size={[800, 286]} at={[0, -56]}>
      <Text style="strong" text="资源版本：" align="left" size={[750, 44]} />
      <Paragraph name="resVer" width={748} />
    </Prose>
  </Dialog>
);
