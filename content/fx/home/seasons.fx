# Dust in the light of the playhouse.
fx SeasonDust 4 loop
  Dust rate=10 life=4..7 speed=8..30 angle=90 spread=180 area=620,900 size=0>4..10>0 flutter=0.4 color=#ffe9b000>#ffe9b0a0>#ffe9b000 sprite=ui@spark additive
