@story clan 35100303
@title Where it was

@part a: The path is back and leads to a door. Behind it stands a pot, and next to it a second plate.
@place fernhollow
@music bgm_home
Wren (surprise): It goes in a circle! From Bram to Bram!
Bram (surprise): It went to see whether I would look for it.
Wren (sad): And you made soup.
Bram (shy): I looked, too. After the soup.
@thing path
@act Bram (shy)
The path puts its end on his foot.
Wren (laugh): Eleven letters, and I'm still here! That's a record!
Bram (smile): Two plates. {name}, I will fetch a third.
