/** Provided by a control whose text can be wrong by itself. `<app-field>` says so at once, whatever the form's rules. */
export class TypedText {
}
