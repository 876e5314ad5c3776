import type { Node } from '#engine';

/** The hook with which a whole scene can be shown in grey. This build leaves every scene in colour. */
export const RenderUtil = {
  grayMat: undefined as unknown,

  grayAll(_node: Node): boolean {
    return true;
  },
};

Object.assign(globalThis, { _RenderUtil: RenderUtil });
