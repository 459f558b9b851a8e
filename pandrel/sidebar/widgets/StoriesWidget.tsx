/*
 * Draws the stories as a row of picture buttons and tells the parent which one was tapped and
 * where it lies. It keeps no state: whether a card looks seen follows from `read`, so a tap
 * changes nothing here until the parent passes a new list.
 */
import { type MouseEvent, useContext } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Picture } from "../Picture.tsx";
import { SidebarContext } from "../SidebarContext.ts";
import "./StoriesWidget.css";

export interface Story {
  id: string;
  /** Address of the card's picture. */
  image: string;
  read: boolean;
}

/** Where the tapped card lies in the page, in CSS pixels. */
export interface CardRect {
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface StoriesProperties {
  stories: Story[];
  onShowStory(id: string, rect: CardRect): void;
}

export function StoriesWidget({ stories, onShowStory }: StoriesProperties) {
  const { getText, sendMetric } = useContext(SidebarContext);
  return (
    <section aria-label={getText("stories")}>
      <ul className="SidebarStories">
        {stories.map(({ id, image, read }, index) => {
          // Numbered by place in the list, not by id: the card at index 0 is story 1.
          const name = getText("story", index + 1);
          const tap = ({ currentTarget }: MouseEvent) => {
            // `currentTarget` is the button even when the tap lands on the picture inside it.
            const { left, top, width, height } = currentTarget.getBoundingClientRect();
            sendMetric({ event: "tap", widget: "stories", id });
            // Names the four numbers one by one: a `DOMRect` has them as getters on its prototype,
            // which a spread would miss.
            onShowStory(id, { left, top, width, height });
          };
          return (
            <li key={id}>
              <button
                type="button"
                className={classNames("SidebarStory", read && "SidebarStory_read")}
                aria-label={read ? `${name}, ${getText("seen")}` : name}
                onClick={tap}
              >
                <Picture address={image} />
              </button>
            </li>
          );
        })}
      </ul>
    </section>
  );
}
