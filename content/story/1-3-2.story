@story main 1-3-2
@title Number eighty-eight

@part a: A list has come from over there: everything that they miss. All of it is here, and Sable is on it.
@place sorting
@music story_quiet
@enter Ilo left
Ilo (normal): I do the post now.
    This is yesterday's.
@enter Sable right
Sable (surprise): A list. Eleven yards.
    "Gone: a street with lamps. A third step."
Sable (think): "Two sisters who don't speak."
    I saw them this morning. They didn't speak.
Sable (shy): "Number eighty-eight: Sable."
Sable (normal): I keep a list, too. Everything that we have lost.
    My eighty-eight is called "Linnet".
Sable (think): Each list says that the other one is gone.
    One of them is wrong.
Sable (impatient): I am crossing out mine.
Ilo (sad): Then nobody misses them.
Sable (cross): Then nobody is missing! The pen, {name}.

@fight begin
Sable (cross): It is one line with a pen. Stand aside, {name}.
@fight hurt 3
Sable (think): What did the two sisters quarrel about? I had it just now.
@fight last
Sable (impatient): Eighty-eight. It is only a number.
@fight won
Sable (shy): Now I have dropped the pen. How careless.
@fight lost
Sable (surprise): The pen is dry. It was never dry before.

@part b: Nothing has been crossed out. Ilo holds both lists against the lamp.
@place sorting
@music story_quiet
@thing pen
The pen has rolled into the middle of the room. Nobody sees it.
@enter Ilo left
@thing off
@thing list above right
@act Ilo (think, raise)
Ilo hangs one list behind the other, and both before the lamp.
Ilo (surprise): One page.
@enter Sable right
Sable (surprise): My line eighty-eight lies on theirs.
    It is written on the back of me.
Sable (think): A sheet has two sides.
    I have counted one of them for eleven years.
Sable (smile): Then nothing is gone. Not one thing.
Sable (shy): I have nothing to do tomorrow.
Ilo (smile): Linnet.
Sable (normal): What about her?
@act Ilo (smile)
Ilo waits. He is good at it.
Sable (surprise): Her?
