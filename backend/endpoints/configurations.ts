import { anyone, found, type Call } from '../http/route';
import { configurations } from '../seed/configurations';

const configuration = ({ company, origin }: Call, feature: string, type: string) => {
  // The one kind that differs from company to company.
  const config = type === 'authentication' ? company?.authentication?.(origin) : configurations.get(`${feature}/${type}`);
  return { config: found(config) };
};

export const configurationRoutes = [
  anyone.get('/configurations/my/:feature/:type', call => configuration(call, call.params['feature'], call.params['type'])),
  anyone.get('/configurations/:feature/quarl-composite', call => configuration(call, call.params['feature'], 'quarl-composite')),
];
