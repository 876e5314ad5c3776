export * from './LoginPanelScreen';
export * from './LoginScreen';
