import { deployment } from './deployment';
import { isOnTestServers } from './gameConfig';

export type Service = 'operations' | keyof typeof deployment.services;

export function hostOf(service: Service): string {
  const hosts: Partial<Record<Service, string[]>> = deployment.services;
  const [host, testHost] = hosts[service] ?? [];
  return (isOnTestServers() && testHost) || host || deployment.operations;
}
