import { NgModule } from '@angular/core';
import { UserAvatarModule } from './avatar';
import { BottomZoneModule } from './bottom-zone';
import { DocumentModule } from './document';
import { FieldsModule } from '~/fields';
import { FilterModule } from './filter';
import { FormErrorMessageModule } from './form-error-message';
import { LoadFailedModule } from './load-failed';
import { ModalDialogModule } from './modal-dialog';
import { NoDataModule } from './no-data';
import { PreviewModule } from './preview';
import { MultilineButtonModule } from './row';
import { SearchModule } from './search';
import { TitlesModule } from './titles';

/** All blocks that the app's screens are made of, one small module a line. */
@NgModule({
  exports: [
    BottomZoneModule,
    DocumentModule,
    FieldsModule,
    FilterModule,
    FormErrorMessageModule,
    LoadFailedModule,
    ModalDialogModule,
    MultilineButtonModule,
    NoDataModule,
    PreviewModule,
    SearchModule,
    TitlesModule,
    UserAvatarModule,
  ],
})
export class AppSharedModule {}
