/* What the oldest browsers lack of what the client uses. A page loads it before everything else. */

Object.hasOwn ??= (object, name) => Object.getOwnPropertyDescriptor(object, name) !== undefined;

CanvasRenderingContext2D.prototype.roundRect ??= function (x, y, width, height, corners = 0) {
  const [a, b = a, c = a, d = b] = [corners].flat().map(Number);
  // Corners that are too large for their side all shrink alike.
  const fit = Math.min(1, width / (a + b), height / (b + c), width / (c + d), height / (d + a));
  const [right, bottom] = [x + width, y + height];
  this.moveTo(x + a * fit, y);
  this.arcTo(right, y, right, bottom, b * fit);
  this.arcTo(right, bottom, x, bottom, c * fit);
  this.arcTo(x, bottom, x, y, d * fit);
  this.arcTo(x, y, right, y, a * fit);
  this.closePath();
};
