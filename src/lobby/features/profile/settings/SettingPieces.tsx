import { calls, type Handler, type NodeProps, part, Toggle, ToggleGroup } from '#engine';
import { FormRow, Icon, Piece, Switch, type TapProps, Text, withTap } from '#kit';
import type { Agreement } from './agreementPages';
import { dialects } from './dialects';
import type { Panel, SettingsView } from './settingsView';

const GAP = 12;

interface SwitchProps extends NodeProps {
  icon: string;
  text: string;
  on: Handler;
  width: number;
}

/** `name` is the switch's. */
export const SwitchRow = ({ name, on, width, children, ...props }: SwitchProps) => (
  <FormRow size={[width, 76]} {...props}>
    {children}
    <Switch name={name} on={on} size={[104, 56]} at={[width / 2 - 68, 1]} />
  </FormRow>
);

export function SoundSwitches({ width, y }: { width: number; y: number }) {
  const each = (width - GAP) / 2;
  const x = (each + GAP) / 2;
  return (
    <node at={[0, y]}>
      <SwitchRow
        name="Node_music"
        icon="music"
        text="音 乐"
        on={calls<SettingsView>('onBtnMusic')}
        width={each}
        at={[-x, 0]}
      />
      <SwitchRow
        name="Node_effect"
        icon="sound"
        text="音 效"
        on={calls<SettingsView>('onBtnEffect')}
        width={each}
        at={[x, 0]}
      />
    </node>
  );
}

/** In two rows of three. Each has a speaker that plays a taste of it. */
export function DialectChips({ width, ...props }: NodeProps & { width: number }) {
  const size: [number, number] = [(width - 2 * GAP) / 3, 68];
  return (
    <node name="Button_LanguageList" {...props} with={[part(ToggleGroup)]}>
      {dialects.map(({ name }, i) => (
        <Piece
          art="tab-off"
          name={`dialect${i}`}
          size={size}
          at={[((i % 3) - 1) * (size[0] + GAP), i < 3 ? 39 : -39]}
          with={[part(Toggle, { on: calls<SettingsView>('onBtnChangeLanguage'), data: i })]}
        >
          <Text style="strong" color="#6B4A2E" text={name} at={[-24, 1]} />
          <Piece art="tab-on" name="checkmark" size={size}>
            <Text style="title" outline="" fontSize={26} text={name} at={[-24, 1]} />
          </Piece>
          <node
            {...withTap(
              { on: calls<SettingsView>('onBtnDialectTrial'), data: i },
              { name: `trial${i}`, size: [68, 68], at: [size[0] / 2 - 38, 0] },
            )}
          >
            <Icon icon="sound" width={40} />
          </node>
        </Piece>
      ))}
    </node>
  );
}

interface Link extends TapProps {
  name: string;
  text: string;
}

const agreement = (name: string, text: string, data: Agreement): Link => ({
  name,
  text,
  on: calls<SettingsView>('onBtnAgreement'),
  data,
});
const panel = (name: string, text: string, data: Panel): Link => ({
  name,
  text,
  on: calls<SettingsView>('onBtnPanel'),
  data,
});

export const links = [
  agreement('BtnPrivate', '隐私条款', 'privacy'),
  agreement('BtnProtocol', '用户协议', 'user'),
  agreement('NodeUserInfo', '个人清单', 'collected'),
  agreement('BtnThirdShare', '第三方清单', 'shared'),
  agreement('BtnCustody', '家长监护', 'guardianship'),
  panel('BtnCertificate', '资质登载', 'setCertificateLayer'),
  panel('NodeGambling', '禁赌声明', 'setGamblingLayer'),
];

export const actions = {
  version: panel('BtnShowVer', '应用版本', 'setVersionLayer'),
  cache: { name: 'NodeClear', text: '清理缓存', on: calls<SettingsView>('onBtnClearCache') },
  permissions: { name: 'NodeQXSZ', text: '权限更改', on: calls<SettingsView>('onBtnSetting') },
  cancellation: panel('Button_logout', '注销账号', 'ZhuXiao'),
  logout: { name: 'ButtonChangeAccount', text: '切换账号', on: calls<SettingsView>('onBtnChange') },
} satisfies Record<string, Link>;
