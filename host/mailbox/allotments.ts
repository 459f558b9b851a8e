/*
 * Generates a long conversation by arithmetic instead of by hand. `allotmentLetters` derives
 * sender, time, text and label from the index alone, so the same count gives the same letters on
 * each run. The lists of sentences have different lengths and are stepped through at different
 * paces, which keeps neighbouring letters from looking alike. The result is plain `Letter`
 * objects, oldest first, which still have to pass through `conversation` to become stored
 * messages.
 */
import { garden } from "./labels.ts";
import type { Letter } from "./letter.ts";
import { greta, leila, nora, petr } from "./people.ts";

const openings = [
  "The tap at plot 14 drips again.",
  "Somebody left a wheelbarrow at the gate, green, with a flat tyre.",
  "I have far too many courgettes, please help yourselves.",
  "The compost is ready, dark and crumbly, about two cubic metres.",
  "Has anybody seen my small pruning saw?",
  "The hedge towards the railway must be cut before March.",
  "Frost is forecast for Thursday night, down to minus three.",
  "We have eleven people on the waiting list now.",
  "The new lock on the shed needs a push upwards.",
  "A family of hedgehogs moved in behind the water butt.",
];
const remarks = [
  "I can do it on Saturday if somebody holds the ladder.",
  "Last year it took us an hour, with coffee.",
  "Please write your name on the list in the shed.",
  "The council pays half if we send the receipt by the end of the month.",
  "Petr has the key until Tuesday.",
  "I'd rather wait until the ground is dry.",
  "There is a sketch on the notice board.",
];
const closings = [
  "Greetings from the greenhouse",
  "See you on Sunday",
  "Thanks, everybody",
  "Until then",
];

/**
 * Wraps around, so an index may exceed the list: 12 in the ten openings gives entry 2. The
 * fallback satisfies the type and covers an empty list, where the remainder is NaN.
 */
const pick = (texts: string[], index: number) => texts[index % texts.length] ?? "";

/** A club that has been writing under one subject for three years. */
export function allotmentLetters(count: number): Letter[] {
  const members = [greta, petr, leila, nora];
  return Array.from({ length: count }, (_, index): Letter => {
    // 7 modulo 4 alone would repeat the same round of four. The added third shifts it: indexes 0
    // to 4 give 0, 7, 14, 22 and 29, so greta, nora, leila, leila again and petr.
    const from = members[(index * 7 + Math.floor(index / 3)) % members.length] ?? greta;
    // Month 9 is October. 4.9e8 ms are about 5.7 days, more than the hour and minute can jump
    // back, so the dates keep rising. Index 1 is 08:17 on 3 October plus that step, 00:23 on 9
    // October; 200 letters span about three years.
    const day = new Date(Date.UTC(2023, 9, 3, 7 + (index % 13), (index * 17) % 60) + index * 4.9e8);
    // Seven remarks in steps of three repeat after seven letters; the added seventh moves the next
    // round on by one, so index 0 takes remark 0 and index 7 takes 22 % 7 = 1.
    const remark = pick(remarks, index * 3 + Math.floor(index / 7));
    return {
      from,
      to: members.filter((member) => member !== from),
      at: day.toISOString().slice(0, 16),
      body: `<div>${pick(openings, index)}</div><div>${remark}</div><div><br></div><div>${pick(closings, index)}<br>${from.name}</div>`,
      labels: index % 40 === 5 ? [garden] : [],
    };
  });
}
