import type { Life } from './Life';

/** Seconds. */
const LONGEST_OUTAGE = 30;
const LONGEST_ABSENCE = 900;

/** What can befall a player who waits for something. */
export const mishaps: Record<string, (life: Life) => Promise<void>> = {
  'he closes the screen': async ({ page }) => page.shopper.closeScreens(),
  async 'he closes the screen, and opens it again'(life) {
    life.page.shopper.closeScreens();
    await life.live(life.luck() * 3);
    await life.approach();
  },
  'something else catches his eye': life => life.buyMeanwhile(),
  'the IM link breaks': async life => life.dropLink('im'),
  "the lobby's link breaks": async life => life.dropLink('lobby'),
  'there is no network': async ({ line, luck }) => line.fail(luck() * LONGEST_OUTAGE),
  async 'he reloads'(life) {
    await life.comeBack(true);
    await life.approach();
  },
  async 'he logs out and in'(life) {
    await life.comeBack(false);
    await life.approach();
  },
  async 'somebody else logs in meanwhile'(life) {
    life.page.shopper.takeDevice('of somebody else');
    await life.comeBack(false);
    await life.live(life.luck() * 20);
    life.page.shopper.takeDevice();
    await life.comeBack(false);
    await life.approach();
  },
  async 'he comes back minutes later'(life) {
    await life.comeBack(true, life.luck() * LONGEST_ABSENCE);
    await life.approach();
  },
};
