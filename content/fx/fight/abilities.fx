# What great abilities show over their card, in pixels of a card (168 x 219). It may cover half the board, for a second.
fx FxShowFlames 0.7
  Shade   burst=1 life=0.7 size=600>900 color=#1a092cc0>#1a092c00 plain sprite=ui@glow
  Ring    burst=1 life=0.6 size=200>760>820>840 color=#fff0c0>#ffb040>#ff702060>#ff400000 plain sprite=ui@glow additive
  Flames  burst=26 life=0.6..1.1 area=170,220 outward spread=40 speed=400..1000 drag=3.6 gravity=-240 size=40>70..130>60..90>0 spin=-60..60 color=#ffffff sprite=ui@flame
  Sparks  rate=60 life=0.5..1 area=240,280 speed=200..700 angle=90 spread=50 gravity=-200 size=16..34>0 color=#fff0b0>#ff8a20>#ff300000 plain sprite=ui@glow additive
fx FxShowLanterns 0.8
  Shade   burst=1 life=0.8 size=600>1000 color=#1a092cc0>#1a092c00 plain sprite=ui@glow
  Rays    burst=1 life=0.9 size=200>1100>1200>1240 turn=0..40 spin=30 color=#ffe0a0c0>#ffc860a0>#ffb04000 plain sprite=ui@rays additive
  Lights  burst=14 life=0.8..1.2 area=170,220 outward spread=30 speed=300..800 drag=3 gravity=-160 size=0>90..150>80..120>0 color=#fff0c0>#ffb040>#ff800000 plain sprite=ui@glow additive
  Shreds  burst=18 life=0.6..1.1 area=170,220 outward spread=60 speed=400..1100 drag=4 size=28..50>26..44>0 turn=0..360 spin=-300..300 flutter=0.5..2 color=#ffffff sprite=ui@scrap1
fx FxShowLeaves 0.8
  Rim     burst=1 life=0.6 size=240>620>660>680 color=#ffffff>#ffffffd0>#ffffff00 sprite=ui@rim
  Rim2    burst=1 delay=0.1 life=0.6 size=240>860>900>920 color=#f6ffd0>#f6ffd090>#f6ffd000 plain sprite=ui@rim
  Whirl   burst=44 life=0.7..1.2 area=170,220 outward spread=80 speed=500..1500 drag=3.4 size=30..70>26..60>0 turn=0..360 spin=-300..300 flutter=0.5..2 color=#ffffff sprite=ui@leaf
  Gold    burst=16 delay=0.08 life=0.7..1.2 area=170,220 outward spread=80 speed=400..1200 drag=3.4 size=26..56>24..48>0 turn=0..360 spin=-300..300 flutter=0.5..2 color=#ffb83c plain sprite=ui@leaf
fx FxShowTide 0.8
  Wave1   burst=1 life=0.7 size=200>700>900>960 color=#ffffff>#ffffffc0>#ffffff00 sprite=ui@rim
  Wave2   burst=1 delay=0.12 life=0.7 size=200>600>800>860 color=#ffffff>#ffffffc0>#ffffff00 plain sprite=ui@rim
  Drops   burst=50 life=0.5..1 area=200,240 outward spread=50 speed=500..1400 drag=3 size=14..40>10..30>0 color=#e8ffff plain sprite=ui@disc
  Foam    burst=24 life=0.5..0.9 area=200,240 outward spread=50 speed=400..1000 drag=3.6 size=30..64>26..54>0 turn=0..360 spin=-300..300 flutter=0.5..2 color=#ffffff sprite=ui@scrap1
fx FxShowSleep 0.9
  Night   burst=1 life=1 size=400>1000>1060 color=#140a2e00>#140a2ed0>#140a2e00 plain sprite=ui@glow
  # A disc of night slides over the moon, and a crescent remains.
  Moon    burst=1 life=0.95 size=0>230>214>220>220>0 color=#ffe9a8 plain sprite=ui@disc
  Bite    burst=1 life=0.95 speed=270 angle=28 drag=9 size=0>184>170>176>176>0 color=#1c1040 plain sprite=ui@disc
  Halo    burst=1 life=0.95 size=100>560>600 color=#ffffff00>#ffffffb0>#ffffff00 sprite=ui@glow additive
  Stars   burst=26 delay=0.1 life=0.6..1 area=200,240 outward spread=60 speed=200..800 drag=3 size=0>26..60>0 turn=0..90 spin=-60..60 color=#ffffff sprite=ui@spark additive
fx FxShowLetters 0.8
  Flash   burst=1 life=0.25 size=700>400 color=#ffffffd0>#ffffff00 plain sprite=ui@glow additive
  Sheets  burst=26 life=0.7..1.2 area=170,220 outward spread=70 speed=500..1500 drag=3.2 size=50..96>46..80>0 turn=-40..40 spin=-200..200 flutter=0.4..1.4 color=#ffffff sprite=ui@mail
  Scraps  burst=20 life=0.6..1 area=170,220 outward spread=70 speed=500..1300 drag=3.6 size=26..46>24..40>0 turn=0..360 spin=-300..300 flutter=0.5..2 color=#ffe2b0 plain sprite=ui@scrap2
fx FxShowStars 0.8
  Halo    burst=1 life=0.8 size=200>760>800 color=#ffffff00>#ffffffa0>#ffffff00 sprite=ui@glow additive
  Rays    burst=1 life=0.85 size=160>800>900 turn=0..40 spin=40 color=#fff4d0b0>#ffe9a880>#ffe9a800 plain sprite=ui@rays additive
  Stars   burst=38 life=0.6..1.1 area=170,220 outward spread=50 speed=300..1200 drag=3.2 size=0>34..84>0 turn=0..90 spin=-120..120 color=#ffffff sprite=ui@spark additive
fx FxShowStorm 0.6
  Flash   burst=1 life=0.2 size=900>500 color=#ffffff>#ffffff00 plain sprite=ui@glow additive
  Ink     burst=1 life=0.36 size=240>620>640>400>0 turn=0..360 color=#1a092cd0 plain sprite=ui@blot
  Strips  burst=26 delay=0.03 life=0.3..0.6 area=170,220 outward spread=14 speed=1000..2200 drag=4.4 along size=20..40>14..28>0 color=#ffffff sprite=ui@strip
  Shreds  burst=18 delay=0.05 life=0.5..1 area=170,220 outward spread=60 speed=500..1300 drag=4 size=30..54>28..46>0 turn=0..360 spin=-400..400 flutter=0.5..2 color=#ffffff sprite=ui@scrap1
