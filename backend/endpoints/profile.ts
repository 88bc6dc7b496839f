/*
 * Serves a member's profile and the data of companies. The member routes change the profile object
 * of the account in place, so later requests see the result. Callers without an account get
 * company data through their headers or by a company code. The sync and notification routes accept
 * the call and do nothing.
 */
import { fieldsOf, textOf } from '../http/fields';
import { anyone, found, member, Refusal, type Call } from '../http/route';
import { companyByCode, countries, type Company } from '../seed/companies';
import type { ProfileMetadata, PersonProfile } from '../state/account';

/**
 * The company comes without its code and variation; the country is looked up by the company's
 * country code.
 */
const dimensions = ({ name, file, customData, country }: Company) => ({
  country: countries[country],
  company: { name, file, customData },
});

/** The company that is named by a caller without an account; an unknown one is refused. */
function namedCompany({ company, headers }: Call): Company {
  if (!headers['x-kvr-secret'] || !company) throw new Refusal('INVALID_COMPANY_CODE');
  return company;
}

export const profileRoutes = [
  member.get('/views/person-profile/current', ({ member }) => member.profile),
  member.patch('/person-profile/update/metadata', ({ member: { profile }, body }) => {
    // The merge goes one level deep: a nested object such as `company` is replaced whole. The PUT
    // below replaces everything, so fields that weren't sent are gone.
    profile.metadata = { ...profile.metadata, ...fieldsOf(body['metadata']) };
    return profile.metadata;
  }),
  member.put('/person-profile/update/metadata', ({ member: { profile }, body }) => {
    profile.metadata = fieldsOf(body['metadata']) as unknown as ProfileMetadata;
    return profile.metadata;
  }),
  member.patch('/person-profile/update/status', ({ member: { profile }, body }) => {
    // The status is checked first, so a refused value leaves the profile unchanged.
    if (body['status'] !== 'onboarding' && body['status'] !== 'onboarded') throw new Refusal('INVALID_STATUS');
    profile.status = body['status'] satisfies PersonProfile['status'];
  }),
  member.patch('/proxy/profile/sync/kf', () => undefined),
  member.post('/proxy/plugin/notification/fcm', () => undefined),

  member.get('/views/dimensions', ({ member }) => dimensions(found(companyByCode(member.profile.metadata.company?.code)))),
  anyone.get('/views/dimensions/secret', call => dimensions(namedCompany(call))),
  anyone.get('/views/dimensions/secret/variation', call => ({ variation: namedCompany(call).variation })),
  anyone.get('/proxy/company/data', ({ query }) => {
    const { name, customData, country } = found(companyByCode(query['code']));
    return { name, customData, country: { customData: countries[country].customData } };
  }),
  member.post('/proxy/company/change', ({ member: { profile }, body }) => {
    const company = companyByCode(body['companyCode']);
    // An unknown company and one without a variation are answered alike, before anything is
    // changed.
    if (!company?.variation) return { success: false };
    profile.variation = company.variation;
    // Company and country change together, since the dimensions are derived from the company's
    // code; the other metadata stays.
    Object.assign(profile.metadata, { company: { code: company.code }, country: { code: company.country } });
    return { success: true };
  }),
  member.post('/proxy/company/variation', ({ body }) => ({
    variation: found(companyByCode(textOf(body['companyCode']))).variation,
  })),
];
