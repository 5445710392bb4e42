# Menus: sparks that rise in a clan's light. The class that holds them gives the colour.
fx ClanSparks 4 loop
  Glow    rate=3 life=2.5 speed=40..90 angle=90 area=620,40 size=120>220 color=#ffffff00>#ffffff30>#ffffff00 sprite=ui@glow additive
  Sparks  rate=14 life=3..6 speed=90..210 angle=90 spread=24 area=640,20 size=0>10..22>0 flutter=0.3..1 color=#ffffff00>#ffffff>#ffffff00 turn=0..90 spin=-60..60 sprite=ui@spark additive
