# A segment of the thinking time breaks.
fx FxSegment 0.4
  Bits   burst=12 life=0.25..0.5 speed=60..200 gravity=300 area=18,8 size=8..16>3 color=#ffffff>#ffffff00 turn=0..90 spin=-300..300 sprite=ui@segment
  Flash  burst=1 life=0.25 size=20>70 color=#ffffff>#ffffff00 sprite=ui@glow additive
# A revealed card turns to smoke.
fx FxSmoke 0.5
  Puffs  rate=60 life=0.4..0.8 speed=30..120 angle=90 spread=80 area=150,190 size=40..70>110 color=#ffffff00>#ffffff70>#ffffff00 sprite=ui@glow
  Scraps burst=14 delay=0.1 life=0.5..0.9 speed=60..220 area=130,170 size=14..26>10 turn=0..360 spin=-200..200 color=#ffffff>#ffffff00 sprite=ui@scrap2
