/** How a run of text looks. */
export interface TextStyle {
  size: number;
  bold: boolean;
  /** One colour, or two from top to bottom. */
  color: string | [string, string];
  outline: string;
  /** Width of the stroke; half of it shows outside the letters. */
  outlineWidth: number;
  underline: boolean;
}

export const plainStyle: TextStyle = {
  size: 24,
  bold: false,
  color: '#3A2414',
  outline: '',
  outlineWidth: 0,
  underline: false,
};

export const FONT_FAMILY = '"Noto Sans SC","Noto Sans CJK SC","PingFang SC","Microsoft YaHei",sans-serif';

export const fontOf = (style: TextStyle, scale = 1): string =>
  `${style.bold ? 700 : 400} ${style.size * scale}px ${FONT_FAMILY}`;
