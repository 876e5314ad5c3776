type Draw = 'drawArrays' | 'drawArraysInstanced' | 'drawElements' | 'drawElementsInstanced';
const draws: Draw[] = ['drawArrays', 'drawArraysInstanced', 'drawElements', 'drawElementsInstanced'];

let count = 0;
let isCounting = false;

function countDraws(): void {
  isCounting = true;
  const graphics = globalThis.WebGL2RenderingContext?.prototype;
  for (const name of graphics ? draws : []) {
    const draw = graphics[name] as (...args: unknown[]) => void;
    graphics[name] = function (this: WebGL2RenderingContext, ...args: unknown[]) {
      count++;
      draw.apply(this, args);
    };
  }
}

/** How many draw calls the graphics card has got since this was last asked. They are counted from the first time on. */
export function takeDrawCalls(): number {
  if (!isCounting) countDraws();
  const drawn = count;
  count = 0;
  return drawn;
}
