import { sample } from '#gallery/sample';

export default sample('42092/helpLayer');

export const gameRule = sample('42092/helpLayer', { show: ({ tap }) => tap('规则') });

export const fanRule = sample('42092/helpLayer', {
  async show({ tap }) {
    await tap('规则');
    await tap('番型规则');
  },
});
