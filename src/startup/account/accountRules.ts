import { getBLen } from '#framework/format/width';

/** 2 to 5 Chinese characters or 4 to 10 letters and digits, or a mixture as wide; the first one is no digit. */
export function isAccountName(text: string): boolean {
  const width = getBLen(text);
  return width >= 4 && width <= 10 && !/^[0-9]|[\s#%]/.test(text);
}

/** What is wrong with a new password; nothing when it will do. */
export function passwordFault(text: string): string | null {
  const width = getBLen(text);
  if (width < 6 || width > 14) return '密码长度必须是6-14个字符';
  if (/[^0-9A-Za-z]/.test(text)) return '密码只能由数字或字母组成';
  return strength(text) < 1 ? '密码强度太低，请重新输入' : null;
}

const LETTER = /[A-Za-z]/;
const DIGIT = /[0-9]/;

/** Letters and digits count one each; every way in which half of the password simply goes on costs one. */
function strength(text: string): number {
  let score = Number(LETTER.test(text)) + Number(DIGIT.test(text));
  if (score === 2 && text.length < 8) score = 1;
  if (score === 2 && text.length >= 10) score = 3;
  for (const kind of [DIGIT, LETTER])
    for (const step of [0, 1, -1]) if (longestRun(text, kind, step) * 2 >= text.length) score--;
  return score;
}

/** The most characters in a row of which each is `step` above the one before it. */
function longestRun(text: string, kind: RegExp, step: number): number {
  let longest = 1;
  let run = 1;
  for (let i = 1; i < text.length; i++) {
    const goesOn = kind.test(text[i]) && text.charCodeAt(i) - text.charCodeAt(i - 1) === step;
    run = goesOn ? run + 1 : 1;
    longest = Math.max(longest, run);
  }
  return longest;
}
