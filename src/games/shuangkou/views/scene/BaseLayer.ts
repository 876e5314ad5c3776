import { Component, component, fields, Sprite } from '#engine';
import { loadRemoteImage, loadSmallBg } from '#framework/bundles/loadImages';
import { GlobalData } from '#framework/config/globalData';
import { SceneName } from '#framework/config/sceneName';
import { Hall } from '#framework/hall';

/** The cloth that the player has chosen, in place of the scene's own. */
@component('BaseLayer_42038')
export class BaseLayer extends fields(Component, { sprBg: Sprite }) {
  override start(): void {
    Hall.lobbyPropController.follow(this, { GameBgPropId: () => this.show() });
    this.show();
  }

  private show(): void {
    const picture = Hall.PropConfig.getPropInfo(GlobalData.gameBgPropId)?.pic;
    loadSmallBg(this.sprBg, picture, SceneName.hall);
    loadRemoteImage(this.sprBg, picture, SceneName.hall);
  }
}
