import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import type { Observable } from 'rxjs';

/** What a member tells the people behind the app. */
export interface FeedbackRequest {
  /** The category's text, as the member reads it. */
  categoryName: string;
  message: string;
  /** Pictures as data URLs. */
  attachments: string[];
}

export interface CustomerSupportRequest extends FeedbackRequest {
  /** Of the installed app; empty in a browser. */
  version: string;
  country?: string;
  /** HTML text with the details of the device. */
  device: string;
}

/** A refused message is told here, not by the status of the answer. */
export interface MessageReply {
  status: boolean;
  error?: unknown;
}

@Injectable({ providedIn: 'root' })
export class CustomerSupportApiService {
  private readonly api = inject(ApiService);

  send(request: CustomerSupportRequest): Observable<MessageReply> {
    return this.api.create('proxy/plugin/customer-support/post', request);
  }
}

@Injectable({ providedIn: 'root' })
export class FeedbackApiService {
  private readonly api = inject(ApiService);

  send(request: FeedbackRequest): Observable<MessageReply> {
    return this.api.create('proxy/plugin/feedback/post', request);
  }
}
