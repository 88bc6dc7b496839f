import { Injectable } from '@angular/core';

export interface Photo {
  /** The picture's bytes. */
  base64String: string;
  /** Its type, such as "jpeg" or "png". */
  format: string;
}

/** Takes a photo or lets the member choose one; a browser offers its file dialog. */
@Injectable({ providedIn: 'root' })
export class Camera {
  /** Fails when the member cancels. */
  async getPhoto(source: 'photos' | 'camera', quality = 80): Promise<Photo> {
    const { Camera: plugin, CameraResultType, CameraSource } = await import('@capacitor/camera');
    const { base64String = '', format } = await plugin.getPhoto({
      quality,
      allowEditing: false,
      resultType: CameraResultType.Base64,
      source: source === 'photos' ? CameraSource.Photos : CameraSource.Camera,
      webUseInput: true,
    });
    return { base64String, format };
  }
}
