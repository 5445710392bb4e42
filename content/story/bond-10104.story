@story bond 10104
@title One

@part a
@place rooftops
@music bgm_home
Sable (normal): Two hundred and twelve roofs. Thirty-one bells.
    One crab.
Sable (smile): You are in it, too, {name}.
    Between the crab and the baker.
Sable (think): There is a gap in the method.
    Whoever counts stands outside.
---
Sable (impatient): I have tried it with a mirror. That made two.
@thing finger
You look at him for a while. Then you hold up one finger.
Sable (surprise): That is correct.
Sable (shy): Could you do that every evening?
    It doesn't take long. It is only one.
