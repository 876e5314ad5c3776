/** The value, kept between two bounds. Where they cross, the lower one holds. */
export const clamp = (value: number, least: number, most: number): number =>
  Math.max(least, Math.min(most, value));
