/*
 * Sends pictures: those that members uploaded, read from their own records, and company logos,
 * which are drawn on request. The routes find an image or a company, and share one function that
 * sets the headers and sends the bytes.
 */
import type { FastifyReply } from 'fastify';
import { anyone, found, member } from '../http/route';
import { companies, companyByCode, type Company } from '../seed/companies';
import { drawLetters } from '../seed/drawings';
import type { Image } from '../state/records';

/** A member may upload anything as a picture, such as an SVG with scripts. With these headers, it runs none when opened as a page. */
const send = (reply: FastifyReply, { type, bytes }: Image) =>
  reply
    .headers({
      'content-type': type,
      'x-content-type-options': 'nosniff',
      'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
    })
    .send(bytes);

/**
 * The logo is made from the name alone, so a company needs no stored picture.
 */
const logo = ({ name }: Company) => drawLetters(name, 320, 120);

/**
 * The address of the file or of any of its formats finds the company, and the same drawing answers
 * them all, whatever size was asked for.
 */
const logoAt = (url?: string) =>
  logo(found(companies.find(({ file }) => [file, ...Object.values(file.formats ?? {})].some(picture => picture.url === url))));

export const imageRoutes = [
  member.get('/proxy/family-member/image', ({ member, query, reply }) =>
    send(reply, found(member.records.images.get(query['id'] ?? ''))),
  ),
  member.get('/proxy/company/image', ({ query, reply }) => send(reply, logoAt(query['url']))),
  member.get('/image/strapi', ({ query, reply }) => send(reply, logoAt(query['url']))),
  anyone.get('/proxy/company/image/by-code', ({ query, reply }) => send(reply, logo(found(companyByCode(query['code']))))),
];
