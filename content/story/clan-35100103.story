@story clan 35100103
@title Prettier

@part a: The whole street is bright, and two lamps lean together. Pell has learned a word.
@place festival
@music bgm_home
Sable (normal): Both lit. They lean. Four degrees, towards each other.
Pell (surprise): The old one and the new one? But they were cross!
Sable (smile): You were cross.
Pell (shy): I thought there was only room for one favourite.
Sable (think): I count all of them. Every night.
Pell (laugh): Then I've got four hundred and seven favourites!
Pell (shy): And you, {name}! You're not a lamp. I know!
