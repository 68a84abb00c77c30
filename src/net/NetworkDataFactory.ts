import { createContainers } from './wiring/containers';
import { createDispatchers } from './wiring/dispatchers';
import { createHandlers } from './wiring/handlers';

/** Joins packets, containers and handlers once, at the start. Each finds the containers it works on by their keys. */
export class NetworkDataFactory {
  init(): void {
    this.initDataRep();
    this.initDispatcher();
    this.initHandler();
  }

  initDataRep(): void {
    appContext.dataRep.initDataRepository(createContainers());
  }

  initDispatcher(): void {
    appContext.cmdRouter.initDispatchers(createDispatchers());
  }

  initHandler(): void {
    appContext.cmdHandlerManager.initAllHandler(createHandlers());
  }
}
