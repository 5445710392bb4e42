@story main 1-2-2
@title Soup for nineteen

@part a: The longest board is the winter in which somebody went hungry. Pell wants it, and Bram has hidden the saw.
@place kitchen
@music story_quiet
@enter Pell left
Pell (pleased): The longest one goes in the middle!
    Right under the lamp!
@enter Bram right
Bram (normal): That one stays in the tree.
Pell (surprise): But nothing else is long enough!
Bram (sad): Somebody stood at the end of the queue.
    I said: tomorrow.
Pell (shy): Who was it?
Bram (think): I know what everybody takes for breakfast.
    Not that one.
Pell (cross): Then don't you want to know?
Pell (sad): I mean, I'd want to. I'd be scared to.
Bram (normal): I want to have had one bowl more.
@act Pell (surprise)
@act Bram (cross, bow)
@thing flour
He puts the saw behind the flour. The handle sticks out.

@fight begin
Bram (normal): The saw is behind the flour. I am before the flour.
@fight hurt 3
Bram (sad): Nineteen bowls. I can still feel the ladle.
@fight last
Bram (sad): One bowl more. That is all I wanted.
@fight won
Bram (shy): All right. I would want to know, too.
@fight lost
Bram (surprise): Then nobody has to know. Why is my soup cold?

@part b: Bram has found the saw. Along the edge of the winter somebody has written.
@place roothall
@music story_quiet
@enter Bram right
@thing saw
The saw goes through that winter like a spoon.
Bram (surprise): It is dry. All the others smell of rain.
@thing board
@enter Pell left
Pell (smile): There's writing on the edge! Tiny!
"It smelled wonderful. Thank you.
    I'll eat where I'm going."
Pell (surprise): Going where?
@enter Ilo left
Ilo (normal): The year of the last ferry.
Pell (impatient): Nobody asked about a year, Ilo!
Bram (sad): I did. Yesterday.
