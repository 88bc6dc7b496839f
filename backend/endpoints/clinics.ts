/*
 * Serves the list of clinics, one clinic looked up by its id, and drawn map tiles, with the data
 * and the drawing coming from the seed modules.
 */
import { anyone, found, member } from '../http/route';
import { clinics } from '../seed/clinics';
import { drawTile } from '../seed/map';

export const clinicRoutes = [
  member.get('/proxy/plugin/clinics/clinics', () => clinics),
  member.get('/proxy/plugin/clinics/clinic', ({ query }) => found(clinics.find(({ id }) => id === query['id']))),
  /** Stands for the map service, which needs no session. */
  anyone.get('/local/map/:zoom/:x/:y', ({ params, reply }) => {
    // Path parameters arrive as text, hence the conversion.
    const { type, bytes } = drawTile(Number(params['zoom']), Number(params['x']), Number(params['y']));
    return reply.headers({ 'content-type': type, 'cache-control': 'max-age=3600' }).send(bytes);
  }),
];
