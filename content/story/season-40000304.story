@story season 40000304
@title Four hundred and twelve

@part a: The tree is whole again. It has grown a little crooked, just where you can sit.
@place trunkhall
@music bgm_home
Sable (pleased): Four hundred and twelve.
Pell (surprise): It's crooked now! No. It's a bench!
Bram (smile): She always sat there. I had forgotten the bench.
@exit Sable
Wren (impatient): A letter! For Bram! It's been on its way for years!
Bram (surprise): It is a recipe.
Pell (laugh): Soup!
Bram (laugh): Soup. Sit down, all of you. {name} holds the spoon.
