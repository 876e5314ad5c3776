export * from './MessageBox';
export * from './messageBoxLayer';
export * from './messageBoxSpecial';
export * from './messageBoxUpgrade';
export * from './openBoxes';
export * from './SpecialBox';
export * from './ToastScreen';
export * from './toasts';
