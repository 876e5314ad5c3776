interface Place {
  x: number;
  y: number;
  z: number;
}

/**
 * Moves one component of a place after the other along its line, and lifts every second one, y, in an arc of this
 * height. It is called once for each component, always in the order x, y, z.
 */
function jumpToProgress(components: number, height: number) {
  let calls = 0;
  return (start: number, end: number, _current: number, ratio: number): number => {
    const component = calls++ % components;
    const lift = component === 1 ? height - height * (1 - 2 * ratio) ** 2 : 0;
    return start + (end - start) * ratio + lift;
  };
}

export const Tween = {
  jumpToProgress,
  /** The goal of a tween that jumps to a place. */
  jumpTo: (target: Place, height: number) => ({ value: target, progress: jumpToProgress(3, height) }),
};
