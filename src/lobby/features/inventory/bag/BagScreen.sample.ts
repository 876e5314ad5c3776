import { ScrollView } from '#engine';
import { sample } from '#gallery/sample';
import { fillInventory } from '../samples.fixture';

const before = () => fillInventory({ ownsLady: true });

const after = (screen: string, ...taps: string[]) =>
  sample(screen, {
    before,
    async show({ pass, tap }) {
      for (const name of taps) {
        await tap(name);
        await pass(100);
      }
    },
  });

export default sample('Bag', { before });
export const props = after('commonSkin/Bag', '道具', 'prop120350');
export const withoutButton = after('commonSkin/Bag', '道具', 'prop120346');
export const frames = after('commonSkin/Bag', '头像框', 'prop120182');
export const lastFrames = sample('commonSkin/Bag', {
  before,
  async show({ node, pass, tap }) {
    await tap('头像框');
    await pass(100);
    node.find('ZW_ZhuangBan_Content')!.getComponentInChildren(ScrollView)!.scrollToBottom();
  },
});
export const wallpapers = after('hall/Bag', '壁纸');
export const cloths = after('commonSkin/Bag', '桌布');
export const cardFaces = after('commonSkin/Bag', '牌面', 'prop120386');
export const bubbles = after('commonSkin/Bag', '气泡');
