import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { SourceTextModule, SyntheticModule } from 'node:vm';

type Client = typeof import('../openPage');

const identifier = join(import.meta.dirname, 'page.mjs');
const program = readFileSync(identifier, 'utf8');

/** The client keeps its state in its modules, so each page has new ones. An `import` would keep the old ones too. */
export async function newClient(): Promise<Client> {
  const client = new SourceTextModule(program, { identifier });
  await client.link(ofNode);
  await client.evaluate();
  return client.namespace as Client;
}

async function ofNode(name: string): Promise<SyntheticModule> {
  const members = Object.entries(await import(name));
  return new SyntheticModule(
    members.map(([member]) => member),
    function (this: SyntheticModule) {
      for (const [member, value] of members) this.setExport(member, value);
    },
  );
}
