@story clan 35100203
@title With the evening tide

@part a: The wave goes home. It turns round twice, and the second time it leaves something on the sand.
@place stormlight
@music bgm_home
@thing wave
Ilo (normal): That way. Past the bell. Then always downhill.
Wren (impatient): I could have carried it! No. I couldn't. Look at it!
@thing off
@thing wave right
@act Ilo & Wren (sad)
It turns round. It turns round once more.
@thing off
@thing spoon
Wren (surprise): It's left something! A spoon!
Ilo (surprise): That is not my spoon.
Wren (laugh): Then you have to visit it, and give it back!
Ilo (smile): Yes. That is how it is done. Thank you, {name}.
