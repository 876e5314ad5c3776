/** Random whole numbers, all equally likely. */
export const RandUtil = {
  /** Both ends are included. */
  rand(min = 1, max = 10): number {
    return min + Math.floor(Math.random() * (max - min + 1));
  },

  /** Whether a number from 0 to below `range` falls above the threshold. */
  inRand(threshold = 50, range = 100): boolean {
    return RandUtil.getProbability(range) > threshold;
  },

  getProbability(range = 100): number {
    return Math.floor(Math.random() * range);
  },
};
