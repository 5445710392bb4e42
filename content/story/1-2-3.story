@story main 1-2-3
@title Thirteen on board

@part a: The board remembers a ferry. Ilo rang the bell for it, and hasn't heard one since.
@place ferry
@music story_uneasy
@ambience waves
@enter Ilo right
Ilo (think): It smelled of soup.
@enter Sable left
Sable (normal): Twelve seats. That evening, thirteen people.
Sable (think): Nobody has written down the thirteenth.
Ilo (sad): I rang for them.
    It was the last thing that it said.
@ambience off
@place belltower
@music story_quiet
@enter Wren left
@thing board
Wren (impatient): Sign here. It's only a board, for number ten.
Wren (surprise): Why is there a stamp on it already?
Sable (surprise): It is older than the post.
Wren (shy): "Please forward."
    I thought that was my own idea.
@exit Wren
Sable (normal): She has left the board here, {name}.
Ilo (smile): Thirteen.
Sable (impatient): That was my line, Ilo.
Ilo (normal): I can hear them. They are counting, too.
