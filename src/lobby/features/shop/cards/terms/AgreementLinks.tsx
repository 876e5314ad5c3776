import { type NodeProps, RichText } from '#engine';
import { playClick } from '#lobby/base/data/soundConfig';
import { showPrivacyPolicy, showUserAgreement } from '#startup/consent/agreements';
import { showAutoRenewal } from './autoRenewal';

const links = {
  user: () => {
    playClick();
    showUserAgreement();
  },
  renewal: showAutoRenewal,
  privacy: showPrivacyPolicy,
};
const titles = {
  user: '《用户协议（含连续订阅服务规则）》',
  renewal: '《自动续费协议》',
  privacy: '《隐私政策》',
};

const link = (name: keyof typeof links) => `<link=${name}><color=#1A73B5>${titles[name]}</color></link>`;

export const AgreementLinks = ({ first = 'user', ...props }: NodeProps & { first?: 'user' | 'renewal' }) => (
  <RichText
    name="agreements"
    text={`开通前请阅读${link(first)}和${link('privacy')}`}
    links={links}
    fontSize={20}
    color="#6B4A2E"
    {...props}
  />
);
