import { bootstrapApplication } from '@angular/platform-browser';
import { AppRootComponent } from './app/app-root.component';
import { appConfig } from './app/app.config';

// Without its settings it could be the wrong build, and send passwords to the wrong address. `index.html` goes on from here.
if (!('zivavSettings' in window)) throw new Error('The settings have not loaded');

void bootstrapApplication(AppRootComponent, appConfig);
