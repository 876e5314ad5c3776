import { later } from '../later';
import { type Cutout, loadImage } from './cutout';

export interface Drawing {
  svg: string;
  width: number;
  height: number;
}

/** More would keep frames waiting, and each is looked at again whenever another is drawn. */
const ON_A_SHEET = 12;
/** Between two drawings, so that no edge of one is seen in the other. */
const GAP = 8;

const waiting: { drawing: Drawing; done(cutout: Promise<Cutout>): void }[] = [];

/**
 * Loads vector art. The browser makes a whole document for every such image, which costs several times what an icon
 * itself does; so those that are asked for in one turn share sheets.
 */
export function loadDrawing(drawing: Drawing): Promise<Cutout> {
  if (!waiting.length) later(loadSheet);
  return new Promise(done => waiting.push({ drawing, done }));
}

function loadSheet(): void {
  const due = waiting.splice(0, ON_A_SHEET);
  if (waiting.length) later(loadSheet);
  const { svg, arounds } = sheetOf(due.map(({ drawing }) => drawing));
  // A blob would go through the browser's other processes and back.
  const sheet = loadImage(`data:image/svg+xml,${encodeURIComponent(svg)}`);
  for (const [i, { done }] of due.entries()) done(sheet.then(image => ({ image, around: arounds[i] })));
}

/** The drawings below each other, each with ids of its own. */
export function sheetOf(drawings: Drawing[]): { svg: string; arounds: Cutout['around'][] } {
  const width = Math.ceil(Math.max(...drawings.map(drawing => drawing.width)));
  let height = 0;
  const placed = drawings.map(drawing => {
    const top = height;
    height += Math.ceil(drawing.height) + GAP;
    return { ...drawing, top };
  });
  const parts = placed.map((one, i) =>
    one.svg
      .replace(/<svg[^>]*/, tag => {
        const sizeless = tag.replace(/\s(width|height)="[^"]*"/g, '');
        return `${sizeless} y="${one.top}" width="${one.width}" height="${one.height}"`;
      })
      .replace(/\sid="|url\(#|href="#/g, `$&s${i}-`),
  );
  return {
    svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${parts.join('')}</svg>`,
    arounds: placed.map(one => [0, -one.top / one.height, width / one.width, height / one.height]),
  };
}
