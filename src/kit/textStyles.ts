import type { TextStyle } from '#engine';

type Preset = Partial<TextStyle> & { size: number; greyColor?: string };

/** Of the words on a button and on paper that can't be used. */
const [GREY, PALE] = ['#4C5450', '#8C948F'];

/** The styles that texts on the screen choose from. */
export const textStyles = {
  title: { size: 36, bold: true, color: ['#FFFFFF', '#FFE49A'], outline: '#0B3B36', outlineWidth: 6 },
  heading: { size: 34, bold: true, color: '#0F4F47' },
  gold: { size: 30, bold: true, color: '#6A3308', greyColor: GREY },
  jade: { size: 30, bold: true, color: '#FFFFFF', outline: '#0F4F47', outlineWidth: 5, greyColor: GREY },
  red: { size: 30, bold: true, color: '#FFFFFF', outline: '#8F2219', outlineWidth: 5, greyColor: GREY },
  body: { size: 26, color: '#3A2414', greyColor: PALE },
  strong: { size: 26, bold: true, color: '#3A2414', greyColor: PALE },
  quiet: { size: 22, color: '#6B4A2E' },
  amount: { size: 28, bold: true, color: '#B52E25' },
  light: { size: 24, color: '#FFFBF0' },
  lightStrong: { size: 26, bold: true, color: '#FFFBF0' },
  scene: { size: 24, bold: true, color: '#FFFBF0', outline: '#0B3B36', outlineWidth: 5 },
  number: { size: 26, bold: true, color: '#FFF3CF' },
  link: { size: 24, color: '#FFE49A' },
} satisfies Record<string, Preset>;

export type TextStyleName = keyof typeof textStyles;

/** A preset as the settings of a label. */
export function labelStyle(name: TextStyleName) {
  const { size, ...style }: Preset = textStyles[name];
  return { fontSize: size, ...style };
}
