import { ElementRef, inject, Injector, runInInjectionContext } from '@angular/core';
import { accepted } from '../requests/replies';
import { Dialogs } from './dialogs';
import { Loader } from './loader';
import { OverlaySteps } from './overlays';
import { Writes } from '../writes/writes';
import { SendingScreens } from './sending-screens';
import { StepUnderWay } from './step-under-way';
import { Toasts } from './toasts';
export function firstFailure(checks) {
    return checks.find(([holds]) => !holds)?.[1];
}
/**
 * The way every form is sent: check, confirm, send, say what happened, move on.
 * The function resolves with whether the step was saved. A tap while one is under way sends nothing.
 */
export function submitter() {
    const loader = inject(Loader);
    const toasts = inject(Toasts);
    const dialogs = inject(Dialogs);
    const overlaySteps = inject(OverlaySteps, { optional: true });
    const screens = inject(SendingScreens);
    const writes = inject(Writes);
    const host = inject(ElementRef, { optional: true })?.nativeElement;
    /** The replies to the writes of steps that then failed. */
    const written = new Map();
    const underWay = inject(StepUnderWay, { optional: true }) ?? new StepUnderWay();
    /** A question must not rest on what another step about the same lead is just changing. */
    async function othersEnd() {
        const lead = host && screens.leadOn(host);
        const others = lead && writes.underWay(lead);
        if (others)
            await loader.during(others);
    }
    async function mayBeSent({ form, checks = [], refuse, confirm }) {
        form?.().markAsTouched();
        if (form && !form().valid())
            return false;
        const problem = firstFailure(checks);
        if (problem && refuse)
            refuse(problem);
        else
            toasts.showToast(problem);
        if (problem || !confirm)
            return !problem;
        return (await (typeof confirm === 'function' ? confirm() : dialogs.ask(confirm))) === true;
    }
    async function send(step) {
        const names = [];
        const once = async (name, write) => {
            names.push(name);
            if (!written.has(name))
                written.set(name, accepted(await write()));
            return written.get(name);
        };
        const sending = step.send(once).then(accepted);
        if (host)
            void screens.during(host, sending);
        underWay.showLoader = () => loader.during(sending, step.loaderText).catch(() => undefined);
        const awaited = step.withoutLoader ? sending : loader.during(sending, step.loaderText);
        const reply = await awaited.finally(() => (underWay.showLoader = undefined));
        for (const name of names)
            written.delete(name);
        return reply;
    }
    async function run(step) {
        underWay.exists = true;
        let reply;
        try {
            await othersEnd();
            if (!(await mayBeSent(step)))
                return false;
            reply = await send(step);
            toasts.showToast(step.toast);
            if (step.success)
                await dialogs.successAlert(step.success, step.successButton);
        }
        catch (failure) {
            if (step.failed)
                step.failed(failure);
            else
                toasts.showFailure(failure, step.failureText);
            return false;
        }
        finally {
            underWay.exists = false;
        }
        await step.done?.(reply);
        return true;
    }
    function resume() {
        underWay.showLoader?.();
        return underWay.exists;
    }
    function submit(step) {
        if (resume())
            return Promise.resolve(false);
        const running = run(step);
        overlaySteps?.add(running);
        return running;
    }
    return Object.assign(submit, { resume });
}
/** For a step that each row of a list has, such as its heart: one row's step neither holds up nor swallows another's. */
export function rowSubmitter() {
    const injector = inject(Injector);
    const submits = new Map();
    return (row) => {
        const submit = submits.get(row) ?? runInInjectionContext(injector, submitter);
        submits.set(row, submit);
        return submit;
    };
}
