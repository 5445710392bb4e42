@story season 40000106
@title A chair by the window

@part a: He has sat down. From his chair you can see all forty lamps, and one more that nobody had counted.
@place lanternyard
@music bgm_home
Sable (normal): Forty. And one.
Pell (surprise): Forty-one? I lit forty!
Sable (shy): You left yours burning. At the top, behind the window.
Pell (shy): Only tonight. In case somebody comes late.
Bram (smile): Soup. It is still warm. I made it slowly.
Sable (pleased): That is the first one this year.
Pell (laugh): The first soup?
Sable (smile): The first time I sat. Good evening, {name}.
