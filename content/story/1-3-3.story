@story main 1-3-3
@title Two rolls

@part a: Sable has bought two rolls every morning for eleven years. Tonight he finds out for whom.
@place oldtown
@music story_quiet
@enter Sable right
Sable (normal): You are early, {name}. Sit there.
    Nine minutes past.
Sable (shy): I buy two. I eat one.
    I never asked myself about it. I ask about everything.
@thing hand right
@thing plate
@act Sable (surprise)
Ten past six. The hand comes through the wall for the plates.
@thing roll
@act Sable (shy, bow)
Sable puts a roll into it.
@act Sable (surprise)
The hand stops. It feels the roll all round, like a face.
@voice Linnet
Linnet: Poppy seed.
Sable (surprise): You don't like the other ones.
Linnet: You are a minute late, Sable.
    Eleven years and a minute.
Sable (shy): I had to count.
@exit Sable
@place ferry
@ambience waves
Linnet: Twelve seats, and I let everybody on before me.
    One always counts the others.
@enter Bram left
Bram (sad): You stood at the end of my queue.
Linnet: It smelled wonderful.
@enter Ilo right
Ilo (normal): Thirteen.
Bram (shy): There is soup, Linnet. There is still soup.
Linnet: Then take the wall away. I'm hungry.
