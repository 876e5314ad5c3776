import packaged from '../../assets/resources/config/package.json';

/** What a practice build says of itself: the page's address may name another channel, `?channel=10035001`. */
const channel = new URLSearchParams(location.search).get('channel');

export default channel ? { ...packaged, channelid: Number(channel) } : packaged;
