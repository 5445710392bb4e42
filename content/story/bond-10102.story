@story bond 10102
@title The spare key

@part a
@place rooftops
@music bgm_home
Pell (impatient): Four hundred and six lamps, {name}. One match left.
Pell (think): That never happens. I count them.
    I counted them twice.
Pell (shy): All right. I gave some away.
    The sisters had none.
Pell (normal): So tonight one stays dark. I'd take mine.
---
@thing crooked above right
Pell (surprise): Why is it lit?
@thing key
You hold up a key. It is crooked, like the window.
Pell (laugh): You had a second one made?
Pell (think): For when I'm not there?
Pell (sad): I'm never there.
Pell (pleased): No. For when I come home.
@thing off
@thing window above left
@thing windows above right
@act Pell (surprise)
The baker's window goes on. Then the sisters', both at once, in the same room.
Pell (shy): Four hundred and seven.
