import { component, fields, Node, tween } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { device } from '#platform/sdk/device';
import { CertificateView } from './CertificateView';
import { certificateAddress } from './certificateAddress';
import { awardFor, type Certificate, certificates } from './certificates';
import { BoardType } from './replies';
import { shuangKouRankController as match } from './shuangKouRankController';
import { TabbedPages } from './TabbedPage';

/** The player's rank on the total board, once that has ended. */
function finalRank(): number | undefined {
  const { lifetime = 1, person } = match.known.boards[BoardType.month] ?? {};
  return lifetime <= 0 ? (person?.rank ?? 0) : undefined;
}

const awardPreview = (): Certificate => awardFor(finalRank() ?? 0) ?? certificates.lower;

/** Previews of the player's two certificates, whose pictures the browser fetches from the service. */
@component('shuangKouCertLayer')
export class shuangKouCertLayer extends fields(baseUI, {
  pages: TabbedPages,
  ZW_ZhengShu: CertificateView,
  ZW_ZhengShu_HuoJiang: CertificateView,
  ZW_HUOJIANG_NORANK: Node,
  ZW_HUOJIANG_RANK: Node,
  ZW_BigImg_Bg: Node,
  enlarged: CertificateView,
}) {
  override onLoad(): void {
    super.onLoad();
    this.ZW_ZhengShu.show(certificates.joined);
    this.pages.node.on('turned', this.showAward, this);
  }

  override onEnable(): void {
    super.onEnable();
    this.pages.show(0);
    this.ZW_BigImg_Bg.active = false;
    this.showName('');
    match.getPersonalInfo(({ code, data }) => this.isValid && code === 0 && data && this.showName(data.name));
  }

  onBtnSaveCert(): void {
    playClick();
    device.openURL(certificateAddress(certificates.joined));
  }

  onBtnSaveAwardCert(): void {
    playClick();
    showToast('获奖证书将在正式赛结束后发放', 2);
  }

  onBtnSaveAwardCertOver(): void {
    playClick();
    const rank = finalRank();
    if (rank === undefined) return showToast('比赛未结束', 2);
    const award = awardFor(rank);
    if (award) device.openURL(certificateAddress(award));
    else showToast('您的排名未达到前50名，无法领取证书哦', 2);
  }

  onBtnOpenBigImg(): void {
    this.enlarge(certificates.joined);
  }

  onBtnOpenBigImgHuoJiang(): void {
    this.enlarge(awardPreview());
  }

  onBtnCloseBigImg(): void {
    this.ZW_BigImg_Bg.active = false;
  }

  private showName(name: string): void {
    for (const picture of [this.ZW_ZhengShu, this.ZW_ZhengShu_HuoJiang, this.enlarged])
      picture.holder.text = name;
  }

  private showAward(): void {
    const hasEnded = finalRank() !== undefined;
    this.ZW_HUOJIANG_NORANK.active = !hasEnded;
    this.ZW_HUOJIANG_RANK.active = hasEnded;
    this.ZW_ZhengShu_HuoJiang.show(awardPreview());
  }

  private enlarge(certificate: Certificate): void {
    const { node } = this.enlarged;
    const scale = Math.min(this.node.height / node.width, this.node.width / node.height);
    playClick();
    this.enlarged.show(certificate);
    this.ZW_BigImg_Bg.active = true;
    node.scale = this.ZW_ZhengShu.node.scale;
    tween(node).to(0.2, { scale }, 'backOut').start();
  }
}
