/*
 * Serves the comments on an answer and on a store's task through the same three routes: list, post
 * and count. The ids in the path decide which kind of topic is meant, and from there both kinds
 * share the same functions. Listing marks the thread as read for the caller, while counting leaves
 * the unread comments as they are.
 */
import type { CommentSummary } from '../../../src/interfaces/evaluation/evidence-comment.ts';
import { is } from '../../body.ts';
import { markRead, post, threadOf, type Topic, unreadIn } from '../../company/evaluation/comments.ts';
import { seenBy } from '../../company/evaluation/evidence.ts';
import type { Caller, Router } from '../../router.ts';
import { findEvidence, findStoreTask } from '../manuals/finders.ts';
import { commentRecord, lastCommentRecord } from './evidence-records.ts';

/**
 * Each is optional by itself, so a picture can come without words.
 */
const COMMENT = { comment: is.optional(is.text), resource: is.optional(is.text) };

/** The thread of an answer, and that of a task in one store. */
export default function commentEndpoints(router: Router): void {
  for (const thread of ['/evidencecomment/:id', '/resourcecomments/:id/:storeId'] as const) {
    // Whoever lists a thread has read it.
    router.on(`GET ${thread}`, { needs: 'list_manuals' }, (call) => {
      const topic = findShownTopic(call, call.params);
      markRead(topic, call.user);
      return { data: threadOf(topic).map(commentRecord) };
    });

    router.on(`POST ${thread}`, { needs: 'list_manuals', body: COMMENT }, (call) => {
      const { world, user, params, body } = call;
      // Posts to the topic itself, not to the view of it that seenBy gives for reading.
      const topic = findTopic(call, params);
      const photo = body.resource
        ? { id: world.nextId(), url: world.uploads.keepPicture(body.resource).url }
        : undefined;
      return { data: commentRecord(post(topic, { author: user, text: body.comment, photo })) };
    });

    router.on(`GET ${thread}/qtdComment`, { needs: 'list_manuals' }, (call): { data: CommentSummary } => {
      const topic = findShownTopic(call, call.params);
      return {
        data: {
          lastComment: lastCommentRecord(topic),
          qtd: threadOf(topic).length,
          qtdUnread: unreadIn(topic, call.user),
        },
      };
    });
  }
}

/**
 * Only the route for tasks has a `storeId`, and its absence is what tells findTopic to look for an
 * answer.
 */
interface TopicIds {
  readonly id: string;
  readonly storeId?: string;
}

/**
 * Only an evidence has an `answer`, so only that kind passes through seenBy, which fits it to the
 * reader. The thread of a task is returned as found.
 */
function findShownTopic(caller: Caller, ids: TopicIds): Topic {
  const topic = findTopic(caller, ids);
  return 'answer' in topic ? seenBy(caller.user, topic) : topic;
}

function findTopic(caller: Caller, { id, storeId }: TopicIds): Topic {
  return storeId === undefined ? findEvidence(caller, id) : findStoreTask(caller, id, storeId);
}
