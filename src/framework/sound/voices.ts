import { type AddressRow, setSounds } from '#engine';

/** Folders and file names of the men's voices; everybody else is a woman. */
const MEN = /[:/](Men|Man)\/|[:/]m_/i;

/** Tells what voices say. One without words is only a call. */
export function setVoiceTexts(rows: AddressRow<string>[]): void {
  setSounds(
    rows.map(([pattern, words]) => [
      pattern,
      (...found) => {
        const say = typeof words === 'string' ? words : words(...found);
        return say === undefined ? undefined : { say, woman: !MEN.test(found[found.length - 1]) };
      },
    ]),
  );
}

setVoiceTexts([[/\/(Dialect|QiaoPiHua|tips|3dModel)\/|[:/](Men|Women|Man)\//, '']]);
