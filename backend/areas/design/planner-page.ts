import { randomUUID } from 'node:crypto';
import type { DesignProject } from '../../../src/services/records/design/design-project.ts';
import { escapeHtml } from '../../../src/services/values/texts.ts';

/** A page that exchanges the planner's messages with the app, but draws nothing. */
export function plannerPage(project?: DesignProject): string {
  return `<!doctype html>
<html lang="en">
<title>Planner</title>
<style>
  body { display: grid; gap: 16px; max-width: 720px; margin: 40px auto; padding: 0 16px; font: 15px/1.4 system-ui, sans-serif; color: #20241f }
  h1, p, pre { margin: 0 }
  label { display: grid; gap: 4px }
  input, button { min-height: 44px; padding: 0 14px; border: 1px solid #14573f; border-radius: 6px; background: #fff; font: inherit }
  div { display: flex; flex-wrap: wrap; gap: 8px }
  #save { background: #14573f; color: #fff }
  pre { padding: 12px; border-radius: 6px; background: #f4f2ee; white-space: pre-wrap; overflow-wrap: anywhere }
</style>
<h1>Planner</h1>
<p>This page stands in for the design platform's planner. It saves a design under a name, but draws none.</p>
<input id="project" hidden value="${escapeHtml(project?.id ?? `PRJ-${randomUUID()}`)}">
<label>Design name <input id="design" value="${escapeHtml(project?.name ?? 'New kitchen')}"></label>
<label>Notes <input id="notes" value="${escapeHtml(project?.notes ?? '')}"></label>
<div>
  <button id="save" value="SaveStarted">Save</button>
  <button value="ProjConf_NeedHelpClicked">Need help</button>
  <button value="TokenExpired">Let the token expire</button>
  <button value="CloseApp">Close</button>
  <button value="ConfiguratorClosed">Close at once</button>
</div>
<p id="state" role="status">Starting…</p>
<pre id="setup" aria-label="Set up with" role="note"></pre>
<script>
  const byId = (id) => document.getElementById(id);
  const send = (event, content = {}) => parent.postMessage({ event, content }, location.origin);
  const say = (text) => (byId('state').textContent = text);
  const answers = {
    Login: () => send('AuthenticationRequired'),
    Authentication: ({ distributionID }) => (send('AuthenticationSucceeded'), say('Signed in to ' + distributionID)),
    TokenRefreshed: () => say('The token was renewed'),
    SetUpSettings: (settings) => (byId('setup').textContent = JSON.stringify(settings, null, 2)),
    Compute2DPlans: () => {
      if (JSON.parse(byId('setup').textContent).disableSave) return say('Not saved: the design is locked');
      say('Saving…');
      send('ProjectSavingSucceeded', { projectID: byId('project').value, ProjectName: byId('design').value, ProjectDesc: byId('notes').value });
    },
    ProductListWithBOM: () => send('ProductListWithBOM', { products: [] }),
    ProjectInfoRequested: () => (send('ProjectInfoGenerated', { parameters: {} }), say('Saved')),
  };
  addEventListener('message', ({ source, data }) => source === parent && answers[data.event]?.(data.content));
  addEventListener('click', ({ target }) => target.matches('button') && send(target.value));
  send('Ready');
</script>`;
}
