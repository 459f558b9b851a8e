/**
 * Labels that the sample letters share; each has its own `lid`, a string even though it holds
 * digits.
 */
export const home = { lid: "3", name: "Home", color: "#7a4e8a" };
export const toDo = { lid: "4", name: "To do", color: "#b8433f" };
export const festival = { lid: "7", name: "Harbour Festival", color: "#2f6f73" };
export const travel = { lid: "9", name: "Travel", color: "#b36b00" };
export const garden = { lid: "12", name: "Garden", color: "#4e7a5a" };
