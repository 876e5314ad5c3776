import '#startup/login/platformConfig';

/** Stands for what the shared skin tells the lobby when it is loaded. It is never shown. */
export default <node name="skin" />;
