import { put } from "redux-saga/effects";
import { add, toDateText } from "../../core/dates/dates.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import {
  type TodoItemParams,
  type TodoListParams,
  type TodoPage,
  todoActions,
} from "../../core/todo/actions.ts";
import { getUncompletedItems } from "../../core/todo/selectors.ts";
import { Edits } from "../saga/Edits.ts";
import { call, type Saga, select, take } from "../saga/effects.ts";
import { every, latest, sagaGroup } from "../saga/sagaGroup.ts";
import { showFailure } from "../saga/showFailure.ts";
import { Changes } from "./Changes.ts";
import { getGone, getKeptDrafts } from "./getGone.ts";
import { TodoApi } from "./TodoApi.ts";

const tellLoadFailure = () =>
  put(showErrorNotification({ message: Localizer.get("errors", "loadTodosFailed") }));

export const todoSaga = sagaGroup("todo", (client) => {
  const api = new TodoApi(client);
  const changes = new Changes();
  const itemEdits = new Edits<TodoItemParams>();
  const listEdits = new Edits<TodoListParams>();
  const orderEdits = new Edits<{ order: string }>();

  function* loadPage(query: Parameters<typeof api.getSidebarItems>[0]): Saga<TodoPage> {
    // Taken before the request goes out, so that the watch spans the whole time the answer is
    // under way. Taken after the call, it would begin too late for an edit or a deletion made
    // meanwhile.
    const isTrue = changes.watch();
    const page = yield* call(() => api.getSidebarItems(query));
    return { ...page, items: page.items.filter(isTrue) };
  }

  return {
    loadTodosNetwork: every(todoActions.loadTodosNetwork, function* ({ payload: due }) {
      try {
        const dueFrom = toDateText(due.dueFrom);
        // The end goes out as the day after: a dueTo of 10 March is sent as 11 March. Both
        // loadTodosDone actions carry the untouched range instead, as it was asked for.
        const dueTo = toDateText(add(due.dueTo, 1, "day"));
        const isTrue = changes.watch();
        const items = yield* call(() => api.getUncompletedItems({ dueFrom, dueTo }));
        yield put(todoActions.loadTodosSuccess(items.filter(isTrue)));
        yield put(todoActions.loadTodosDone(due));
      } catch (error) {
        // Whoever has asked for the range tells the user.
        yield put(todoActions.loadTodosDone({ ...due, error }));
        throw error;
      }
    }),

    loadSidebarTodosNetwork: every(todoActions.loadSidebarTodosNetwork, function* ({ payload }) {
      // The two callbacks are split off, so that only the fields of the query itself reach the
      // server call.
      const { resolve, reject: _, ...query } = payload;
      yield put(todoActions.loadSidebarTodosStart());
      // The state before the request, for getGone to hold against the answer. It can't be read
      // later: loadSidebarTodosSuccess changes the store.
      const before = yield* select(({ todo }) => todo);
      // A second watch beside the one inside loadPage, which keeps its own to itself; getGone
      // needs one that began before the request too.
      const isTrue = changes.watch();
      try {
        const data = yield* loadPage(query);
        yield put(todoActions.loadSidebarTodosSuccess(data));
        // Read again after the success action, so that getKeptDrafts sees the store with the new
        // page in it.
        const present = yield* select(({ todo }) => todo);
        // Both results are spread into one array before the first deletion is put, so the
        // deletions don't disturb the search for what to delete.
        for (const gone of [...getGone(data, before, isTrue), ...getKeptDrafts(data, present)]) {
          yield put(
            gone.type === "todo-list"
              ? todoActions.deleteListSuccess(String(gone.id))
              : todoActions.deleteItemSuccess(gone.uuid, gone.listId),
          );
        }
        // Only after the deletions: whoever waits for the load finds the store already cleared of
        // what is gone.
        resolve();
      } catch (error) {
        yield tellLoadFailure();
        yield put(todoActions.loadSidebarTodosFailure());
        throw error;
      }
    }),

    /** What the store holds is all there is. */
    loadSidebarTodosOffline: every(todoActions.loadSidebarTodosOffline, function* ({ payload }) {
      yield put(todoActions.loadSidebarTodosSuccess({ items: [] }));
      payload.resolve();
    }),

    /** Answered with false: an end of the list that is still in sight asks by itself. */
    loadMoreSidebarTodosNetwork: every(
      todoActions.loadMoreSidebarTodosNetwork,
      function* ({ payload: { todosType, nextKey, resolve } }) {
        try {
          const data = yield* loadPage({ [`next-${todosType}`]: nextKey });
          yield put(todoActions.loadMoreSidebarTodosSuccess({ data, todosType }));
        } catch (error) {
          yield tellLoadFailure();
          yield put(todoActions.loadMoreSidebarTodosFailure());
          throw error;
        } finally {
          // In finally, so that the one who asked gets an answer after a failure as well, though
          // the error is thrown on.
          resolve(false);
        }
      },
    ),

    loadMoreSidebarTodosOffline: every(
      todoActions.loadMoreSidebarTodosOffline,
      function* ({ payload }) {
        // Ends the loading state by the same action as a failed request, but without the
        // notification and without an error.
        yield put(todoActions.loadMoreSidebarTodosFailure());
        payload.resolve(false);
      },
    ),

    createTodoList: every(
      todoActions.createList,
      showFailure(function* ({ id: draftId, params }) {
        try {
          const { listId: id, creationTs } = yield* call(() => api.createList(params));
          // The params are those that were typed; only the id and the creation time come from the
          // answer. The draft's id goes along to tell which draft has become this list.
          yield put(todoActions.createListSuccess({ ...params, id, creationTs }, draftId));
        } catch (error) {
          // The draft keeps what was typed.
          yield put(todoActions.updateListFailure({ id: draftId, params }));
          throw error;
        }
      }),
    ),

    editTodoList: every(
      todoActions.updateList,
      showFailure(function* ({ id, oldParams, newParams }) {
        // Shown before the request is sent. From here on the store is ahead of the server, and
        // takeBack below names the action that undoes it.
        yield put(todoActions.updateListSuccess({ id, params: newParams }));
        const edit = listEdits.send({
          id,
          oldParams,
          newParams,
          send: () => api.editList(id, newParams),
          getShown: ({ todo }) => todo.lists.get(String(id)),
          takeBack: (params) => todoActions.updateListFailure({ id, params }),
        });
        // The edit was only prepared above. It runs inside changes.make under the list's id as a
        // string, the same form of key that getShown uses.
        yield* changes.make(String(id), edit);
      }),
    ),

    deleteTodoList: every(
      todoActions.deleteList,
      showFailure(function* ({ id }) {
        try {
          yield* call(() => api.deleteList(id));
        } catch (error) {
          // What is gone already needs no second deletion: perhaps only the first one's answer was lost.
          if (Object(error).status !== 404) {
            // Object() lets any thrown value be asked for its status: for undefined or a string
            // the status is undefined, which isn't 404, so the value is thrown on. A 404 falls
            // through to the steps of a successful deletion.
            throw error;
          }
        }
        // Reached only when the list is known to be gone from the server, and noted before the
        // store drops it.
        changes.deleteList(id);
        yield put(todoActions.deleteListSuccess(id));
      }),
    ),

    createTodoItem: every(
      todoActions.createItem,
      showFailure(function* ({ listId, itemId, params, enter }) {
        if (enter === true && !Environment.isTouch) {
          // At once: the user is typing already.
          yield put(todoActions.createDraftItem(listId));
        }
        try {
          const { "todo-item": item } = yield* call(() => api.createItem(listId, params));
          // The list named in the answer wins over the one asked for: an item sent to list 5 but
          // answered with list 7 is put into 7.
          const { uuid, listId: savedIn } = item;
          yield put(todoActions.createItemSuccess({ ...params, uuid, listId: savedIn }, itemId));
        } catch (error) {
          // Names the draft and the list it was typed in, since a failed request has brought no
          // uuid and no other list.
          yield put(todoActions.updateItemFailure({ itemId, listId, params }));
          throw error;
        }
      }),
    ),

    editTodoItem: every(
      todoActions.updateItem,
      showFailure(function* ({ itemId, listId, oldParams, newParams }) {
        yield put(todoActions.updateItemSuccess({ itemId, listId, params: newParams }));
        const edit = itemEdits.send({
          id: itemId,
          oldParams,
          newParams,
          send: () => api.editItem(itemId, newParams),
          getShown: ({ todo }) => todo.items.byUuid.get(itemId),
          takeBack: (params) => todoActions.updateItemFailure({ itemId, listId, params }),
        });
        yield* changes.make(itemId, edit);
      }),
    ),

    deleteTodoItem: every(
      todoActions.deleteItem,
      showFailure(function* ({ itemId, listId }) {
        // The call is handed over without being yielded here, so that it runs within changes.make.
        // If it throws, the line after is skipped and the item stays in the store.
        yield* changes.make(
          itemId,
          call(() => api.deleteItem(itemId)),
        );
        yield put(todoActions.deleteItemSuccess(itemId, listId));
      }),
    ),

    /** The store has the new order already. */
    reorderTodoItems: every(
      todoActions.reorderItems,
      showFailure(function* ({ listId, oldOrder }) {
        const getSaved = (state: CalendarState) =>
          getUncompletedItems(state, listId).filter((item) => !item.isDraft());
        const getOrder = (state: CalendarState) =>
          getSaved(state)
            .map(({ uuid }) => uuid)
            .join();
        const itemsIds = yield* select(getOrder);
        // Taken from the same saved items as the ids, so that the nth position belongs to the nth
        // uuid: items a at 2 and b at 1 give "a,b" and "2,1". Drafts are missing from both.
        const positions = (yield* select(getSaved)).map(({ position }) => position).join();
        // Empty when the list has no saved items, for instance only a draft; then nothing is sent.
        if (itemsIds) {
          // The whole order travels as one string param, "a,b" for a and b, so that two orders can
          // be compared as plain values. The Map below offers the shown order under the same name,
          // and takeBack splits the string into uuids again.
          yield* orderEdits.send({
            id: listId,
            oldParams: { order: oldOrder.join() },
            newParams: { order: itemsIds },
            send: () => api.reorderItems({ listId, itemsIds, positions }),
            getShown: (state) => new Map([["order", getOrder(state)]]),
            takeBack: ({ order = "" }) => todoActions.reorderItemsFailure(order.split(",")),
          });
        }
      }),
    ),

    /** A list has one draft: the next one waits for it to be saved, and isn't wanted without it. */
    createNextDraftItem: latest(todoActions.postpointDraftItemCreation, function* ({ listId }) {
      for (;;) {
        // Drafts of other lists may end first; they only lead to another round of waiting.
        const end = yield* take(todoActions.createItemSuccess, todoActions.deleteDraftItem);
        const isSaved = end.type === todoActions.createItemSuccess.type;
        const endedIn = isSaved ? end.item.listId : end.listId;
        // Compared as strings, because an id may come as a number in one action and as text in
        // another: 7 and "7" are the same list.
        if (String(endedIn) === String(listId)) {
          if (isSaved) {
            yield put(todoActions.createDraftItem(listId));
          }
          // Ends the wait also when the draft was deleted, but then without a new one.
          return;
        }
      }
    }),
  };
});
