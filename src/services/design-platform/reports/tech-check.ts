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

/** Lists the failing products with their failing cabinets and the errors. Empty when nothing fails. */
function getTechCheckErrorDisplayMessage(products: readonly TechCheckProduct[]): MessagePart[] {
  return products
    .filter(failed)
    .flatMap(({ productType, cabinetType }, index) => [
      { strong: `${index + 1}. ${productType}` },
      ...(cabinetType ?? []).flatMap(cabinetErrors),
    ]);
}

/** Reads the errors that the platform finds in a design, and asks whether to hand its lead over with them. */
@Injectable({ providedIn: 'root' })
export class TechCheck {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);
  private readonly dialogs = inject(Dialogs);

  /**
   * Reads the errors of a design. Rejects when the platform refuses, since an empty list would mean that
   * there are none.
   */
  async checkErrorsInDesign(projectId: string): Promise<TechCheckProduct[]> {
    const path = ApiEndpoints.checkDesignErrors(projectId);
    const reply = await this.platform.call(() => this.http.getMethodVazeva(path).then(unlessRefused));
    return payloadOf(reply, techCheckReply).techCheckResponse;
  }

  /**
   * Describes the errors of a design for `errorsConfirmationAlert`. Never rejects, since a lead can be handed
   * over even when the check fails.
   */
  async describeErrors(projectId: string): Promise<MessagePart[]> {
    try {
      const errors = getTechCheckErrorDisplayMessage(await this.checkErrorsInDesign(projectId));
      return errors.length ? errors : ['Design is error free.'];
    } catch {
      return ['Failed to fetch errors in design,you can try again later or continue moving lead.!!'];
    }
  }

  /**
   * Shows the errors of a design and asks, with NO and YES, whether its lead is handed over. If the user
   * leaves the question, it never resolves, so the caller's step doesn't go on.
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
