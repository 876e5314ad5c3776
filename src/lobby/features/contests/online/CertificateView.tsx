import { Component, component, fields, Label, type NodeProps, Sprite } from '#engine';
import { Text } from '#kit';
import type { Certificate } from './certificates';

const art = (name: string): string => `hall:res/texture/certificates/certificate-${name}`;

@component('CertificateView')
export class CertificateView extends fields(Component, {
  frame: Sprite,
  heading: Label,
  holder: Label,
  wording: Label,
}) {
  show({ frame, title, lines }: Certificate): void {
    this.frame.src = art(frame);
    this.heading.text = title;
    this.wording.text = lines.join('\n');
  }
}

/** As the service draws it, 800 x 560. */
export const CertificatePicture = (props: NodeProps) => (
  <node size={[800, 560]} component={CertificateView} {...props}>
    <Sprite name="frame" src={art('jade')} size={[800, 560]} />
    <Text name="heading" style="amount" fontSize={58} at={[0, 153]} />
    <Text name="holder" style="strong" fontSize={46} size={[560, 64]} at={[0, 47]} />
    <Text name="wording" fontSize={30} lineHeight={46} at={[0, -48]} />
    <Sprite src={art('seal')} angle={12} at={[244, -140]}>
      <Text style="amount" fontSize={26} color="#C9302A" text="组委会" at={[0, -28]} />
    </Sprite>
  </node>
);
