@story season 40000303
@title The missing year

@part a: At the last root lies the ring, warm as bread. Bram stands before it and won't let anybody pass.
@place amberfall
@music bgm_home
Pell (pleased): There it is! It's warm! It smells of leek!
Bram (normal): Leave it there, please.
Pell (surprise): But we walked forty roots for it!
Bram (sad): If it goes back, it is over. It stands in a row with the others.
Sable (think): Here nobody sees it. There it holds up the tree.
Bram (think): You are right. I do not like it.
    Fight with me, {name}. I decide better when I am moved.
