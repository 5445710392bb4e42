@story clan 35100201
@title A drawer full of waves

@part a: Ilo tidies up and finds a wave that isn't his. It wants to go home, but it doesn't know where that is.
@place harbour
@music bgm_home
Wren (surprise): Ilo, your drawer's wet. Your drawer's singing!
Ilo (think): That one is not mine.
Wren (impatient): Put a stamp on it! I'll take it along!
@thing wavehiding
@act Wren (surprise)
The wave hides behind the spoons.
Ilo (shy): It is small. It was left behind by somebody's summer.
Wren (sad): Nobody writes on waves where they belong.
Ilo (normal): When somebody fights well, it claps. Listen, {name}.
