import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import type { Observable } from 'rxjs';

/** A message from a member to the people behind the app. */
export interface FeedbackRequest {
  /** The text of the category in the member's language. */
  categoryName: string;
  message: string;
  /** Pictures as data URLs. */
  attachments: string[];
}

export interface CustomerSupportRequest extends FeedbackRequest {
  /** The version of the installed app; empty in a browser. */
  version: string;
  country?: string;
  /** HTML text with the details of the device. */
  device: string;
}

/** The answer to a message. A refusal is in this record, not in the HTTP status. */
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
