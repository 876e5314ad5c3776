// The client's modules tell what they do while they load; here only the figures are to be read, by `info`.
console.log = () => {};
