import { GoldRecordsDialog } from './GoldRecords';

export default <GoldRecordsDialog />;
