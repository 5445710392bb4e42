@story season 40000301
@title One Ring a Year

@part a: The oldest tree of Bark is missing a year. Bram has looked under all the leaves.
@place trunkhall
@music bgm_home
Bram (sad): One ring is missing. I have counted it three times.
Sable (normal): Four hundred and eleven. There should be twelve.
Pell (surprise): You can lose a year? Where do you lose a year?
Bram (think): I was a boy in that one. I think I was happy.
Pell (pleased): Then it can't be far! Happy ones are loud!
Sable (think): Forty roots. It lies at the end of one.
Bram (smile): Walk slowly, {name}. It frightens easily.
