import packaged from '../assets/resources/config/package.json';

/** What the client under test says of itself: the page's address may name another channel. */
const channel = new URLSearchParams(location.search).get('channel');

export default channel ? { ...packaged, channelid: Number(channel) } : packaged;
