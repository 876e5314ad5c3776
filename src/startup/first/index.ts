export * from './editionScenes';
export * from './LoadingScene';
