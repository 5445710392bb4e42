# Menus: sparks that rise in a clan's light. The class that holds them sets the colour.
fx ClanSparks 4 loop
  Glow    rate=3 life=2.5 speed=40..90 angle=90 area=620,40 size=120>220 color=#ffffff00>#ffffff30>#ffffff00 sprite=ui@glow additive
  Sparks  rate=14 life=3..6 speed=90..210 angle=90 spread=24 area=640,20 size=0>10..22>0 flutter=0.3..1 color=#ffffff00>#ffffff>#ffffff00 turn=0..90 spin=-60..60 sprite=ui@spark additive
# Cut paper falls for a new level.
fx LevelScraps 4 loop
  Scraps rate=9 life=4..5 speed=180..320 angle=-90 spread=40 area=640,20 size=16..34 color=#ffd873 turn=0..360 spin=-180..180 flutter=1 drag=0.3 sprite=ui@scrap1
  Embers rate=7 life=4..5 speed=180..320 angle=-90 spread=40 area=640,20 size=14..30 color=#f0603a turn=0..360 spin=-180..180 flutter=1 drag=0.3 sprite=ui@scrap2
  Plums  rate=5 life=4..5 speed=180..320 angle=-90 spread=40 area=640,20 size=14..28 color=#c84a9a turn=0..360 spin=-180..180 flutter=1 drag=0.3 sprite=ui@scrap3
