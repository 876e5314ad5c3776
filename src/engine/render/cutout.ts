/** A picture's pixels: all of an image, or a part of it. */
export interface Cutout {
  image: CanvasImageSource;
  /** Where the image lies and how large it is, when the part's box goes from 0 to 1 both ways. */
  around?: [x: number, y: number, width: number, height: number];
}

/** Draws it into the box that begins at the origin. */
export function drawCutout(g: CanvasRenderingContext2D, cutout: Cutout, width: number, height: number): void {
  const { image, around: [x, y, w, h] = [0, 0, 1, 1] } = cutout;
  // Browsers disagree about a source rectangle of vector art, but not about a clip.
  g.save();
  g.beginPath();
  g.rect(0, 0, width, height);
  g.clip();
  g.drawImage(image, x * width, y * height, w * width, h * height);
  g.restore();
}

export function loadImage(url: string): Promise<HTMLImageElement> {
  const image = new Image();
  return new Promise<HTMLImageElement>((resolve, reject) => {
    image.crossOrigin = 'anonymous';
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error(`no image at ${url.split(/[?,]/)[0]}`));
    image.src = url;
  }).finally(() => {
    image.onload = image.onerror = null;
  });
}
