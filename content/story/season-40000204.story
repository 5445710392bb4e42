@story season 40000204
@title High water

@part a: The sea is back, a little embarrassed. And somebody rings at the door, far below the waves.
@place harbour
@music bgm_home
Ilo (surprise): It rings. Under the sea it rings.
Pell (laugh): That's us! We came down in the bell!
Bram (normal): I brought soup. It is mostly water now.
Ilo (shy): There are forty cups.
Pell (pleased): Then we need more friends! No. Bigger thirst!
Ilo (smile): I would have said that tomorrow.
Pell (surprise): You answered at once!
Ilo (laugh): Yes. Two sugars, {name}?
