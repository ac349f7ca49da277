import { inject, Injectable } from '@angular/core';
import type { MessagePart } from '../../feedback/dialog';
import { Dialogs, whenAnswered } from '../../feedback/dialogs';
import {
  type TechCheckCabinet,
  type TechCheckProduct,
  techCheckReply,
} from '../../records/design/design-project';
import { payloadOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { PlatformCalls } from '../platform-calls';
import { unlessRefused } from '../platform-replies';

export const failed = ({ status }: TechCheckProduct | TechCheckCabinet) => status === false;

/** "a" for the first error of a cabinet, "b" for the second. */
export const getAlphaNumbering = (index: number) => String.fromCharCode(97 + index);

function cabinetErrors(cabinet: TechCheckCabinet): MessagePart[] {
  if (!failed(cabinet) || !cabinet.errors?.length) return [];
  return [
    { text: cabinet.cabinetType, cssClass: 'cabinate-type' },
    ...cabinet.errors.map((error, index) => ({ captions: { [`${getAlphaNumbering(index)}.`]: error } })),
  ];
}

/** The failing products, numbered, each with its failing cabinets and their errors. Empty when nothing fails. */
function getTechCheckErrorDisplayMessage(products: readonly TechCheckProduct[]): MessagePart[] {
  return products
    .filter(failed)
    .flatMap(({ productType, cabinetType }, index) => [
      { strong: `${index + 1}. ${productType}` },
      ...(cabinetType ?? []).flatMap(cabinetErrors),
    ]);
}

/** The errors that the platform finds in a design. */
@Injectable({ providedIn: 'root' })
export class TechCheck {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);
  private readonly dialogs = inject(Dialogs);

  /** Rejects when the platform refuses to check, since an empty list would read as a design without errors. */
  async checkErrorsInDesign(projectId: string): Promise<TechCheckProduct[]> {
    const path = ApiEndpoints.checkDesignErrors(projectId);
    const reply = await this.platform.call(() => this.http.getMethodVazeva(path).then(unlessRefused));
    return payloadOf(reply, techCheckReply).techCheckResponse;
  }

  /** To be shown by `errorsConfirmationAlert`. It never rejects: whoever hands a lead on may do so without them. */
  async describeErrors(projectId: string): Promise<MessagePart[]> {
    try {
      const errors = getTechCheckErrorDisplayMessage(await this.checkErrorsInDesign(projectId));
      return errors.length ? errors : ['Design is error free.'];
    } catch {
      return ['Failed to fetch errors in design,you can try again later or continue moving lead.!!'];
    }
  }

  /**
   * NO or YES before a lead is handed on, below the errors of its design. As with any confirmation, leaving the question is
   * not a NO: the caller's step doesn't go on.
   */
  errorsConfirmationAlert(errors: MessagePart[], baseMessage: string, subMessage: string): Promise<boolean> {
    const message = [
      { scrolling: errors },
      { text: baseMessage, cssClass: 'baseMessage' },
      { text: subMessage, cssClass: 'subBaseMessage' },
    ];
    return whenAnswered(this.dialogs.ask(message, 'Status of issues in finalized design', 'success-alert3'));
  }
}
