@story main 1-3-4
@title Still six

@part a: The wall is to go, and everybody helps. Only Wren has come back to stand before it.
@place oldtown
@music story_uneasy
@enter Pell left
Pell (laugh): One pull, and it's all one street!
    Everybody hold a corner!
@enter Wren right
Wren (impatient): Stop! I only just got back!
Wren (sad): It isn't a wall. It's the crease.
    Pull it smooth, and what are we?
Pell (surprise): A… very big sheet.
Wren (normal): Flat, Pell.
Pell (sad): But Linnet's hungry!
Wren (shy): And nobody writes across a table.
    They never stopped writing. I carried every one.
Wren (cross): Eleven thousand letters, {name}.
    First you get past me!

@fight begin
Wren (impatient): I only just got back. Make it quick. I won't.
@fight hurt 2
Wren (damage): That was a birthday card! Eleven thousand, and you hit that one!
@fight last
Wren (think): It's a crease, not a wall. You can lean on it. I am.
@fight won
Wren (surprise): Wait. Did you feel that? The paper moved.
@fight lost
Wren (smile): Undeliverable, {name}. Back to sender.

@part b: The crease stays, with a window in it as wide as a table. They count the Folds, and nobody gets stuck.
@place festival
@music bgm_home
@sound fold
@thing sill above
Where you two fought, the paper has folded itself back.
    It is a window now.
@enter Pell left
@enter Wren right
Wren (surprise): With a sill! You can put letters there.
Pell (pleased): Say it! Who are you? We're Lamp! Tide! Bark!
@voice Linnet
Linnet: Wool! Rain! And…
@act Pell & Wren (surprise)
Nobody breathes. Over there, nobody does either.
@exit Wren
@enter Ilo right
Ilo (normal): Salt.
Pell (cross): That was yesterday's soup, Ilo!
Linnet: Salt! That's it! Salt!
Pell (laugh): Six! It's six! It was in the name!
@exit Ilo
@exit Pell
@enter Sable left
Sable (normal): Thirteen people. Twelve chairs.
@enter Wren right
Wren (impatient): I'll stand. I'm only passing.
@act Sable (surprise)
@thing chair right
@act Wren (shy, bow)
She pulls up a chair.
@sound knock
@act Wren (surprise)
@act Sable (think, point)
Somebody knocks. Sable counts again.
Sable (surprise): Fourteen.
@enter Bram
@act Bram (pleased, bow)
@thing bowl
@thing spoon right
Bram is already laying a spoon. There is soup.
