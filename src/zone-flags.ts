// Keeps Zone.js from patching hundreds of properties such as "onclick", a tenth of the work at launch. No handler in such a
// property changes what is on the screen.
(globalThis as { __Zone_disable_on_property?: boolean }).__Zone_disable_on_property = true;
