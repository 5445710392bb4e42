# Behind figures that fill the screen.
fx FxCutinRide 0.6
  Strips  burst=22 delay=0.12 life=0.35..0.6 area=200,200 outward spread=16 speed=1100..2300 drag=3 along size=18..40>12..30>0 color=#ffffff sprite=ui@strip
  Shreds  burst=30 delay=0.12 life=0.7..1.1 area=160,160 outward spread=60 speed=500..1700 drag=3 gravity=300 size=34..76>34..70>0 spin=-300..300 turn=0..360 flutter=0.5..2 color=#ffffff sprite=ui@scrap1
  Leaves  burst=16 delay=0.14 life=0.7..1.1 area=160,160 outward spread=60 speed=400..1400 drag=3 gravity=300 size=20..44>20..40>0 spin=-300..300 flutter=0.5..2 color=#fff6e0 plain sprite=ui@leaf
fx FxCutinGuard 0.8
  Strips  burst=18 delay=0.34 life=0.3..0.5 area=420,500 outward spread=16 speed=900..1900 drag=4 along size=18..36>0 color=#ffffff plain sprite=ui@strip
  Shreds  burst=24 delay=0.34 life=0.6..1 area=420,480 outward spread=50 speed=400..1300 drag=3 gravity=400 size=34..66>34..60>0 spin=-300..300 turn=0..360 flutter=0.5..2 color=#ffffff sprite=ui@scrap1
fx FxCutinHeal 1.1
  Hearts  rate=44 life=0.8..1.3 speed=380..820 angle=90 spread=24 area=600,40 size=0>50..96>44..80>0 spin=-60..60 color=#a6f0a8 sprite=ui@mark_heal
  Leaves  rate=44 life=0.7..1.2 speed=420..980 angle=90 spread=30 area=640,40 size=0>20..44>0 spin=-160..160 flutter=0.4..1.4 color=#b8f0a0 plain sprite=ui@leaf
fx FxCutinBlow 0.8
  Strips  burst=26 delay=0.26 life=0.3..0.55 area=180,180 outward spread=14 speed=1300..2700 drag=3 along size=20..46>0 color=#ffffff sprite=ui@strip
  Shreds  burst=34 delay=0.26 life=0.6..1 area=140,140 outward spread=60 speed=600..2000 drag=3 gravity=300 size=34..80>34..70>0 spin=-400..400 turn=0..360 flutter=0.5..2 color=#ff8a70 sprite=ui@scrap1
  Embers  burst=30 delay=0.26 life=0.5..1 area=160,160 speed=300..1300 drag=2 size=20..44>0 color=#ffe0a0>#ff5a20>#ff200000 plain sprite=ui@glow additive
