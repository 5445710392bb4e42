# What floats in the light of the title's lamp.
fx TitleDust 4 loop
  Motes  rate=7 life=4..7 speed=8..30 angle=90 spread=70 area=620,900 size=0>7..14>0 color=#ffe9b000>#ffd27ac0>#ff8a5000 sprite=ui@glow additive
  Sparks rate=2 life=2..3 speed=14..40 angle=90 spread=50 area=300,300 size=0>12..20>0 color=#fff4c8>#ffd27a>#ff9a3c00 turn=0..90 spin=-40..40 sprite=ui@spark additive
