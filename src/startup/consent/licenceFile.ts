/** Agreement texts that lie in the code itself; none do in this release. */
export const LicenceFile = { childProtocol: '', userProtocol: '' };
