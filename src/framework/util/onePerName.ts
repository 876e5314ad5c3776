/** Gives the instance of a name, which is made on first use and kept for the run. A number and its text are one name. */
export function onePerName<T>(Type: new (name: string) => T): (name?: string | number) => T {
  const instances = new Map<string, T>();
  return (name = 'def') => {
    const key = `${name}`;
    let instance = instances.get(key);
    if (!instance) {
      console.log(`new ${Type.name} [${key}]`);
      instances.set(key, (instance = new Type(key)));
    }
    return instance;
  };
}
