// The client's modules tell what they do while they load; in the servers' window only the servers speak, by `info`.
console.log = () => {};
