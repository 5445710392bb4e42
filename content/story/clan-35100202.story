@story clan 35100202
@title It claps

@part a: The wave has grown and no longer fits into the drawer. It follows Ilo about like a dog.
@place bellbay
@music bgm_home
@thing wave
Pell (laugh): It's so big! It knocked the kettle over! It's sorry!
Ilo (think): Behind the spoons. It was behind the spoons.
Pell (surprise): That was yesterday, Ilo!
Pell (think): It always looks over there. To the far shore.
Ilo (sad): I know. I have seen it, too.
Pell (sad): You'll miss it.
Ilo (smile): Today it is still here. One more fight, {name}.
