/** The path of an operation that stores something a person has asked for. */
export class WritePath {
    path;
    constructor(path) {
        this.path = path;
    }
}
