import { sample } from '#gallery/sample';

export default sample('42038/fupanPanel', { show: ({ tap }) => tap('Button_Right'), wait: 500 });
