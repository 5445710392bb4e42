@story clan 35100102
@title Half a light

@part a: The lamp burns again, but only to the left. On the right somebody apologises.
@place oldtown
@music bgm_home
@thing lamphalf
Pell (laugh): It's lit! Half of it! The left half!
Wren (impatient): I only walk on the right! I can't see my feet!
Pell (shy): I haven't said sorry properly yet.
Pell (think): Dear lamp. You're not old. You're… you're warm.
@thing lampglad
@act Pell & Wren (surprise)
The lamp gets a little brighter, and pretends it didn't.
Wren (laugh): More! Say more! And fight, {name}, I need my right foot!
