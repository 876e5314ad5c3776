import { collectionTips, skinTips } from './tips';

/** What the first scene of one edition shows and loads. */
export interface Edition {
  /** The ending of the edition's class and bundle names. */
  SkinName: string;
  LoadingConfig: { loadingTips: string[] };
  BundleConfig: {
    /** The platform that the build is for. */
    platForm: string;
    /** In the order in which they are loaded. */
    BaseBundleNames: string[];
    /** The bundle with the login view. */
    LoadingBundleName: string;
    /** The name under which the login view's controller is looked up. */
    loadingUIName: string;
    /** The path of the login view in its bundle. */
    BaseLoadUI: string;
  };
}

function editionsFor(platForm: string): Record<'DVSK' | 'TROV' | 'VQSK' | 'TPMJ', Edition> {
  const isWeChat = platForm === 'WECHAT';
  /** That host limits the size of a bundle, so the second half of each is one of its own. */
  const halved = (...names: string[]) => (isWeChat ? names.flatMap(name => [name, `${name}Sp`]) : names);
  const edition = (
    SkinName: string,
    loadingTips: string[],
    bundles: string[],
    view = 'loadingUI',
  ): Edition => ({
    SkinName,
    LoadingConfig: { loadingTips },
    BundleConfig: {
      platForm,
      BaseBundleNames: ['nodeModules', ...bundles],
      LoadingBundleName: `loadingUI${SkinName}`,
      loadingUIName: 'loadingUI',
      BaseLoadUI: `res/ui/${view}`,
    },
  });
  return {
    DVSK: edition('_DVSK', skinTips, ['resources', 'loadingUI', 'loadingUI_DVSK']),
    TROV: edition('', collectionTips, ['resources', 'loadingUI']),
    VQSK: edition('_VQSK', skinTips, halved('resources', 'loadingUI', 'loadingUI_VQSK')),
    TPMJ: isWeChat
      ? edition(
          '_TPMJ',
          skinTips,
          halved('resources', 'resources_TPMJ', 'loadingUI', 'loadingUI_TPMJ'),
          'loadingUIWechat',
        )
      : edition('_TPMJ', skinTips, ['resources', 'loadingUI', 'loadingUI_TPMJ']),
  };
}

const page = globalThis as { div_build_params?: { selectPlatform?: string } };

export const editions = editionsFor(page.div_build_params?.selectPlatform ?? '');
