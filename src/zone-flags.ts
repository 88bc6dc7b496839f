// Zone.js would prepare hundreds of properties such as "onclick", a tenth of the work at launch. Nothing on screen waits for one.
(globalThis as { __Zone_disable_on_property?: boolean }).__Zone_disable_on_property = true;
