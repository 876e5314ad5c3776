// The props that give a loss back and double a win. Layouts need them before the lobby's catalogue is there.

export const NO_LOSS_CARD = 120347;
export const DOUBLE_CARD = 120350;
