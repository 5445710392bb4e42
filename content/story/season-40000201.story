@story season 40000201
@title The Long Ebb

@part a: The sea has gone out and forgotten to come back. On its floor stand houses, and their doors are open.
@place bellbay
@music bgm_home
Pell (surprise): Ilo! Where's the sea? It was here yesterday!
Pell (think): I didn't touch it. I only looked at it.
Ilo (think): You asked me something yesterday. Yes. Two sugars.
Pell (laugh): There are streets down there! With numbers!
Ilo (normal): It comes back when somebody has been to every door.
Pell (impatient): How many doors?
Ilo (smile): Good morning, Pell.
Pell (laugh): Forty, he says! That's tomorrow's answer! Throw, {name}!
