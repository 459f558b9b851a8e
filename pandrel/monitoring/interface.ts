import { defineRum, readSetting } from "../../calendar/core/monitoring/rumInterface.ts";

const rum = defineRum();
// The page gives all its settings to the error counter.
rum.getSetting = (name) => readSetting(rum._errorSettings ?? {}, name);
