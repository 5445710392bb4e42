# Dust in a lantern's light.
fx FoldDust 4 loop
  Dust rate=10 life=2.5..5 speed=10..46 angle=-80 spread=60 area=260,200 size=0>8..22>0 color=#ffffff00>#ffffff>#ffffff00 turn=0..90 spin=-50..50 sprite=ui@spark additive
