import { HttpTestingController } from '@angular/common/http/testing';
import { render } from '~/testing';
import { TestBed } from '@angular/core/testing';
import { AsyncPipe } from '@angular/common';
import { PlatformTestingModule } from '~/testing/platform';
import { EMPTY, firstValueFrom, of } from 'rxjs';
import { ApiService } from '../api';
import { ImagePipe, ImagePipeModule } from './index';

const picture = new Blob(['<svg xmlns="http://www.w3.org/2000/svg"/>'], { type: 'image/svg+xml' });

it('shows a picture that only the member may see', async () => {
  TestBed.configureTestingModule({ imports: [PlatformTestingModule] });
  const { host, show } = render(
    `<img [src]="path | image | async" alt="" />`,
    { path: '' },
    { imports: [AsyncPipe, ImagePipeModule] },
  );
  const http = TestBed.inject(HttpTestingController);
  http.expectNone(() => true);

  show({ path: 'proxy/logo?id=1' });
  const request = http.expectOne('http://back.end/api/proxy/logo?id=1');
  expect([request.request.withCredentials, request.request.headers.get('x-kvr-app-id')]).toEqual([true, 'tallivo-care']);
  request.flush(picture);
  show();
  expect(host.querySelector('img')?.src).toMatch(/^blob:/);
});

it('asks once for a picture, unless that failed', async () => {
  TestBed.configureTestingModule({ imports: [PlatformTestingModule], providers: [ImagePipe] });
  const pipe = TestBed.inject(ImagePipe);
  const http = TestBed.inject(HttpTestingController);
  const both = [firstValueFrom(pipe.loadImage('a')), firstValueFrom(pipe.loadImage('a'))];
  http.expectOne('http://back.end/api/a').error(new ProgressEvent('error'));
  expect((await Promise.allSettled(both)).map(({ status }) => status)).toEqual(['rejected', 'rejected']);

  const again = firstValueFrom(pipe.loadImage('a'));
  http.expectOne('http://back.end/api/a').flush(picture);
  expect(await again).toBe(await firstValueFrom(pipe.loadImage('a')));
});

it('asks again for a picture that was refused to a member whose session was over', async () => {
  TestBed.configureTestingModule({ imports: [PlatformTestingModule], providers: [ImagePipe] });
  const pipe = TestBed.inject(ImagePipe);
  const blob = vi.spyOn(TestBed.inject(ApiService), 'getBlob').mockReturnValueOnce(EMPTY).mockReturnValueOnce(of(picture));
  expect(await firstValueFrom(pipe.loadImage('a'), { defaultValue: undefined })).toBeUndefined();
  expect(await firstValueFrom(pipe.loadImage('a'))).toBeDefined();
  await firstValueFrom(pipe.loadImage('a'));
  expect(blob).toHaveBeenCalledTimes(2);
});
