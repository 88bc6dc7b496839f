/*
 * Answers the configuration of a feature by type, with both routes ending in one lookup.
 */
import { anyone, found, type Call } from '../http/route';
import { configurations } from '../seed/configurations';

function configuration({ company, origin }: Call, feature: string, type: string) {
  const name = `${feature}/${type}`;
  // The company's own entry wins: for code `ACME`, `ACME/default/quarl` is tried before the shared
  // `default/quarl`. Authentication is instead computed from the caller's origin.
  const config =
    name === 'default/authentication'
      ? company?.authentication?.(origin)
      : (configurations.get(`${company?.code}/${name}`) ?? configurations.get(name));
  return { config: found(config) };
}

export const configurationRoutes = [
  anyone.get('/configurations/my/:feature/:type', call => configuration(call, call.params['feature'], call.params['type'])),
  anyone.get('/configurations/:feature/quarl-composite', call => configuration(call, call.params['feature'], 'quarl-composite')),
];
