@story elemental 50000102
@title The wrong hat

@part a
@place harbour
@music bgm_home
Wren (laugh): I've fetched three letters on my own! I'm faster than the wind!
Sable (normal): You were given two of them by mistake.
Ilo (think): The wind? It came in by the window. It was polite.
Wren (impatient): He's still got one! Ilo! What does it say?
Ilo (shy): That somebody is fond of me. It has no name on it.
Wren (surprise): It says "Dear baker"!
Ilo (smile): Then I read it for him. Fight, {name}, I am not finished.
