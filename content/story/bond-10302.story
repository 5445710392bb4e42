@story bond 10302
@title A letter for Wren

@part a
@place lastpost
@music bgm_home
Wren (laugh): Eleven thousand letters, and not one for me.
    Where would they send it?
@thing stamped
Wren (surprise): {name}. What's that in your hand?
Wren (think): It says Wren. It says: two hundred kitchens.
Wren (impatient): That's no address!
---
It has two hundred stamps. Every kitchen has sent it on to the next.
Wren (normal): Pell wrote on the back. And Bram. There's soup on it.
Wren (sad): The curtains are yellow again, says somebody.
@act Wren (shy)
You ask what it says inside.
Wren (shy): I won't open it.
Wren (pleased): If I don't read the end, they're still writing.
