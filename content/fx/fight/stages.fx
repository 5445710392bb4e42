# Paper and light for the winner.
fx WinSparks 3 loop
  Embers  rate=16 life=2..3.5 speed=180..340 angle=90 spread=70 area=300,20 size=14..26>6 color=#ffe28c>#ff9a3c>#ff9a3c00 sprite=ui@glow additive
  Stars   rate=10 life=1.6..3 speed=160..300 angle=90 spread=60 area=300,20 size=0>20..44>0 color=#fff4c8>#ffd27a turn=0..90 spin=-60..60 sprite=ui@spark additive

# Where a light was: a spark, and a thread of smoke.
fx FxLightOut 1.2
  Spark   burst=7 life=0.25..0.6 speed=60..260 angle=90 spread=120 gravity=500 size=12..20>0 color=#ffe0a0>#ff6a2000 sprite=ui@glow additive
  Thread  rate=46 life=0.9..1.5 speed=70..130 angle=90 spread=8 area=4,4 size=16>34>64 color=#c8c0f000>#c8c0f0a0>#c8c0f000 sprite=ui@glow
fx FxCardBreaks 0.6
  Strips  burst=16 delay=0.16 life=0.3..0.5 area=180,220 outward spread=14 speed=900..1900 drag=4 along size=16..34>0 color=#ffe6c0 sprite=ui@strip
  Shreds  burst=26 delay=0.16 life=0.6..1.1 area=160,200 outward spread=60 speed=400..1300 drag=3 gravity=500 size=26..56>26..50>0 spin=-400..400 turn=0..360 flutter=0.5..2 color=#e0a0a8 sprite=ui@scrap1
