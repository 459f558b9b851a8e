/*
 * Provides the parts of the desktop bars, with plain HTML elements for the texts and a stylesheet
 * of their own.
 */
import { createBlocks } from "./createBlocks.tsx";
import styles from "./MessageViewerBar.module.css";

export const {
  Container,
  Icon,
  Text,
  Title,
  Button,
  CloseButton,
  IconLink,
  ContentBlock,
  CapitalizedFirst,
  List,
  ListItem,
} = createBlocks(styles, { Text: "div", Title: "div", ListItem: "li" });
