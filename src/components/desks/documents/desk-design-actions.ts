import { inject } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import type { DesignProject } from '@services/records/design/design-project';
import { DesignActions } from '../../design/cards/design-actions';
import type { DesignHost } from '../../design/cards/design-host';
import { PlannerOpener } from '../../design/planner/planner-opener';

const TEXTS = {
  menu: 'Click me!',
  openPlanner: 'View project in 3D',
  deleteProject: 'Delete project',
  noNotes: 'No notes attached in the project.!!',
  noMedia: 'No media found for the given project!',
  mediaFailed: 'Unable to download project media,Please try again later!',
};

/** Opens the planner for a desk, with the messages that desks show. Call it in the component's class. */
export const deskPlanner = () =>
  new PlannerOpener(
    'Unable to open Planner ,Please try again later.!!',
    'Unable to open Planner ,Please try again later',
  );

/** The actions of a desk's design cards. A desk can't delete designs, and can only read their notes. */
export function deskDesignActions(host: Omit<DesignHost, 'tapped' | 'texts'>): DesignActions {
  const dialogs = inject(Dialogs);
  const displayProjectInfo = (project: DesignProject) =>
    dialogs.prompt({
      title: 'Project Information',
      message: `Name : ${project.name}\nProject Notes : `,
      inputs: [{ name: 'notes', label: 'Notes', placeholder: 'Add Notes', value: project.notes ?? '' }],
      submit: 'Update',
      readonly: true,
    });

  return new DesignActions({
    ...host,
    texts: TEXTS,
    tapped: displayProjectInfo,
    refusals: {
      deleteProject: () => 'You do not have the authorization to delete the project!!',
      ...host.refusals,
    },
  });
}
