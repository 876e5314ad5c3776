import type { Life } from './Life';

/** Seconds. */
const LONGEST_OUTAGE = 30;
const LONGEST_ABSENCE = 900;

/** What can befall a player who waits for something. */
export const mishaps = {
  'nothing happens': async () => {},
  'he closes the screen': async ({ page }: Life) => page.shopper.closeScreens(),
  'he closes the screen, and opens it again': async (life: Life) => {
    life.page.shopper.closeScreens();
    await life.live(life.luck() * 3);
    await life.approach();
  },
  'the IM link breaks': async (life: Life) => life.dropLink('im'),
  "the lobby's link breaks": async (life: Life) => life.dropLink('lobby'),
  'there is no network': async ({ line, luck }: Life) => line.fail(luck() * LONGEST_OUTAGE),
  'he reloads': async (life: Life) => {
    await life.comeBack(true);
    await life.approach();
  },
  'he logs out and in': async (life: Life) => {
    await life.comeBack(false);
    await life.approach();
  },
  'somebody else logs in meanwhile': async (life: Life) => {
    life.page.shopper.takeDevice('of somebody else');
    await life.comeBack(false);
    await life.live(life.luck() * 20);
    life.page.shopper.takeDevice();
    await life.comeBack(false);
    await life.approach();
  },
  'he comes back minutes later': async (life: Life) => {
    await life.comeBack(true, life.luck() * LONGEST_ABSENCE);
    await life.approach();
  },
};
