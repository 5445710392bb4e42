@story season 40000104
@title Forty

@part a: The last lamp is lit, and the town holds its breath. In the middle of the ring it's still dark.
@place festival
@music bgm_home
Pell (laugh): Forty! All forty! You can see your own feet!
Bram (pleased): You can see everybody's feet.
Pell (surprise): But not his. He is standing in the only dark spot.
Bram (think): A lamp throws a shadow. Forty throw forty.
    They all meet there.
Pell (sad): So we made it. The dark one. With our lamps.
Bram (normal): Then we ought to go and say good evening.
Pell (pleased, point): You first, {name}. I'm right behind you!
