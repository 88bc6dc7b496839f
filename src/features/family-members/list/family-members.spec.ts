import { FamilyMembersFacadeService } from '~/data/family-members';
import { TestBed } from '@angular/core/testing';
import { tryPage } from '~/testing/feature';
import { FamilyMembersModule } from '../family-members.module';
import { FamilyMembersComponent } from './family-members.component';

it('says that there is nobody only until somebody is being added', async () => {
  const { host, show, take } = tryPage(FamilyMembersModule, FamilyMembersComponent);
  const [list] = await vi.waitUntil(() => {
    const asked = take('GET').filter(({ request }) => request.url.endsWith('/family-members'));
    return asked.length && asked;
  });
  list.flush([]);
  show();
  expect(host.querySelector('app-no-data')).not.toBeNull();
  TestBed.inject(FamilyMembersFacadeService).addNewFamilyMember(new FormData());
  show();
  expect(host.querySelector('app-no-data')).toBeNull();
});
