/** Portraits drawn by a machine: not offered. */
export const aiHeadController = { canUseAiHead: (): boolean => false };
