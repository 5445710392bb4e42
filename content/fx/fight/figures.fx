# Shown while something holds a unit back: few pieces, slow ones.
fx FxTied 1 loop
  Fibres  rate=3 life=0.9..1.4 area=150,60 speed=20..50 angle=-90 spread=30 gravity=60 size=10..18>10..18>0 spin=-120..120 flutter=0.5..1.5 color=#ffffff sprite=ui@scrap2
fx FxAsleep 1 loop
  Dust    rate=4 life=1.2..2 area=150,180 speed=12..34 angle=90 spread=20 size=0>14..26>0 color=#ffffff90 sprite=ui@spark additive
