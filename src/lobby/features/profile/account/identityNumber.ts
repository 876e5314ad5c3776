const FORM = /^(\d{15}|\d{17}[\dX])$/;
/** The first two digits. */
const REGION = /^(1[1-5]|2[1-3]|3[1-7]|4[1-6]|5[0-4]|6[1-5]|71|8[12]|91)/;

// The check character of GB 11643-1999.
const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const CHECKS = '10X98765432';

const ADULT = 18;
const OLDEST = 200;

/** The old numbers of 15 digits have neither a century nor a check character. */
const isOld = (id: string): boolean => id.length === 15;

const checkCharacter = (id: string): string =>
  CHECKS[WEIGHTS.reduce((sum, weight, i) => sum + weight * Number(id[i]), 0) % CHECKS.length];

/** Nothing for a text that is no identity number, or names a day that the calendar lacks. */
export function birthdayIn(id: string): Date | undefined {
  if (!FORM.test(id)) return undefined;
  const digits = isOld(id) ? `19${id.slice(6, 12)}` : id.slice(6, 14);
  const [year, month, day] = [digits.slice(0, 4), digits.slice(4, 6), digits.slice(6)].map(Number);
  const date = new Date(year, month - 1, day);
  const exists = date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day;
  return exists ? date : undefined;
}

/** What is wrong with an identity number, if anything. The age counts by years alone; the service counts the days. */
export function idCodeValid(id: string, thisYear: number): string | undefined {
  if (!id) return '您还没有填写身份证号';
  if (!FORM.test(id)) return '身份证号格式错误';
  const born = birthdayIn(id)?.getFullYear();
  const addsUp = isOld(id) || id[17] === checkCharacter(id);
  if (!REGION.test(id) || !born || thisYear - born > OLDEST || !addsUp) return '身份证号填写错误';
  return thisYear - born < ADULT ? '未成年人禁止实名注册' : undefined;
}

/** What is wrong with the name that goes with it, if anything. */
export function nameFault(name: string): string | undefined {
  if (!name) return '您还没有填写姓名';
  return /[^\x7f-\uffff]/.test(name) ? '姓名输入有误' : undefined;
}
