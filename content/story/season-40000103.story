@story season 40000103
@title A shadow with a pencil

@part a: Twenty-five lamps. Whoever stands in the ring has been writing something down all along.
@place lanternyard
@music bgm_home
Pell (surprise): He's got a pencil! He writes when we light one!
Wren (impatient): A list? Give me the list! I'll deliver it!
Pell (think): To whom?
Wren (shy): I'd find somebody.
Pell (point): There, he's crossing one out. Who crosses out a lamp?
Wren (think): Somebody who checks whether it stays lit.
Pell (sad): Mine did go out once. No. Twice.
Wren (laugh): Then be quick, {name}! I'm off! Save me the last one!
