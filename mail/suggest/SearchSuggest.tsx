import "../kit/Theme/look.css";
import "./searchSuggest.css";
import { throttle } from "es-toolkit";
import { Component, createRef } from "react";
import isEqual from "react-fast-compare";
import { classNames } from "../shared/classNames.ts";
import { events } from "../shared/eventBus.ts";
import { SearchSuggestGroup } from "./SearchSuggestGroup.tsx";
import { SearchSuggestItems } from "./SearchSuggestItems.tsx";
import { onRenderComplete } from "./store/actions.ts";
import { store } from "./store/store.ts";
import type { SuggestId } from "./store/types.ts";

interface SearchSuggestProps {
  version: number;
  items: SuggestId[];
  contacts: SuggestId[];
  subjects: SuggestId[];
  zeroSuggest: boolean;
}

const SCROLL_REPORT_INTERVAL = 500;

/** The list reports when it is there, how long each drawing took, and that it scrolls. */
export class SearchSuggest extends Component<SearchSuggestProps> {
  private readonly list = createRef<HTMLDivElement>();
  private drawingStart = Date.now();

  private readonly reportScroll = throttle(
    () => events.emit("onSuggestScroll"),
    SCROLL_REPORT_INTERVAL,
  );

  override componentDidMount() {
    events.emit("DOMReady");
    this.reportDrawing();
    this.list.current?.addEventListener("scroll", this.reportScroll, { passive: true });
  }

  override shouldComponentUpdate(next: SearchSuggestProps) {
    this.drawingStart = Date.now();
    return !isEqual(this.props, next);
  }

  override componentDidUpdate() {
    this.reportDrawing();
    if (this.list.current) {
      this.list.current.scrollTop = 0;
    }
  }

  override componentWillUnmount() {
    this.list.current?.removeEventListener("scroll", this.reportScroll);
    this.reportScroll.cancel();
  }

  private reportDrawing(): void {
    const finish = Date.now();
    store.dispatch(onRenderComplete(this.drawingStart, finish, finish - this.drawingStart));
  }

  override render() {
    const { version, items, contacts, subjects, zeroSuggest } = this.props;
    return (
      <div
        className={classNames(
          "searchSuggest-wrapper",
          items.length > 0 && "searchSuggest-wrapper_active",
        )}
        data-version={version}
      >
        <div ref={this.list} className="searchSuggest">
          {zeroSuggest ? (
            <SearchSuggestItems items={items} />
          ) : (
            <>
              <SearchSuggestGroup type="contacts" items={contacts} />
              <SearchSuggestGroup type="subjects" items={subjects} />
            </>
          )}
        </div>
      </div>
    );
  }
}
