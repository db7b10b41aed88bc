import { Database } from '../../realtime/tree.ts';
import { worldState } from '../state.ts';
import { writeSampleChats } from './sample-chats.ts';

/** The chat's realtime database, of all companies. */
export const chatsOf = worldState((world) => {
  const database = new Database();
  writeSampleChats(database, world);
  return database;
});
