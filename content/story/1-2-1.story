@story main 1-2-1
@title Paper does grow

@part a: Number ten lays a table for six. Bram knows where one grows, and Sable stands before it.
@place workshop
@music story_quiet
@enter Bram right
Bram (normal): Six chairs want one table, {name}.
    A long one. People have elbows.
Bram (smile): It grows behind the house.
@enter Sable left
Sable (surprise): Paper doesn't grow.
Bram (normal): Not while you look. A ring a year.
    That is quick enough for soup.
@place roothall
Bram (shy): Here. Ninety-one rings and a knot.
    The knot was me.
Sable (think): Ninety-two.
Bram (surprise): I count them every spring.
Sable (sad): Then you have lost one, and never missed it.
    That is how it begins, Bram.
Bram (think): Which year?
Sable (cross): Nobody saws until I know.

@fight begin
Sable (cross): Ninety-one rings, {name}. We want the other one.
@fight hurt 3
Sable (surprise): Did you hear that? The bark cracked like a new book.
@fight last
Sable (think): Somewhere round eighty. Once more, please.
@fight won
Sable (surprise): Stop. There. Something is opening.
@fight lost
Sable (sad): The tree has gone back to sleep. So has Bram.

@part b: The fight has kept the trunk awake, and the lost ring opens. It was a winter.
@place roothall
@music story_quiet
@thing bark
Where you fought, the bark has come up like a page.
@enter Sable left
Sable (surprise): Ring eighty-one. It was folded shut.
@enter Bram right
Bram (shy): The winter with the long queue.
    I had soup for nineteen.
Sable (normal): And how many came?
Bram (sad): Twenty.
@act Sable & Bram (surprise)
@thing cloth
In the fold hangs a scrap of yellow cloth.
@enter Wren left
Wren (impatient): Post for the tree. Don't ask me.
    It says "the tree".
Wren (surprise): I know that yellow.
Wren (shy): No, I don't. I'm gone.
Bram (think): She is still here.
