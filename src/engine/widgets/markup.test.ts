/*
 * Checks the markup parser by flattening each run to one string: its text, then the style values
 * that differ from the plain style, then its link. The table covers nested colours, tags left
 * open, line breaks, and unknown tags that stay as text.
 */
import { expect, it } from 'vitest';
import { plainStyle } from '../text/style';
import { parseMarkup } from './markup';

/** Each run as its text and what differs from the plain style. */
const runs = (text: string) =>
  parseMarkup(text, plainStyle).map(({ text, style, link }) => {
    const changed = Object.entries(style).filter(([k, v]) => v !== plainStyle[k as keyof typeof plainStyle]);
    return [text, ...changed.map(([k, v]) => `${k}=${v}`), ...(link ? [`link=${link}`] : [])].join(' ');
  });

// A closing tag that matches nothing open, like the last one in the script row, vanishes without
// adding a run.
it.each([
  ['再玩<color=#f65d3a> 3</color>局', ['再玩', ' 3 color=#f65d3a', '局']],
  ['<color=#1>上限<color="#2">30</color>万</color>。', ['上限 color=#1', '30 color=#2', '万 color=#1', '。']],
  ['<size=30><b>标题</b></size><br/><u>a\nb</u>', ['标题 size=30 bold=true', '\n', 'a\nb underline=true']],
  ['<b>未关闭<u>x</b>后', ['未关闭 bold=true', 'x bold=true underline=true', '后']],
  ['1<2 <script>alert(1)</script> </u>', ['1<2 <script>alert(1)</script> ']],
  ['<link=user>《协议》</link>', ['《协议》 link=user']],
])('%s', (text, expected) => {
  expect(runs(text)).toEqual(expected);
});
