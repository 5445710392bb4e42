# Paper and light for the winner.
fx WinSparks 3 loop
  Embers  rate=16 life=2..3.5 speed=180..340 angle=90 spread=70 area=300,20 size=14..26>6 color=#ffe28c>#ff9a3c>#ff9a3c00 sprite=ui@glow additive
  Stars   rate=10 life=1.6..3 speed=160..300 angle=90 spread=60 area=300,20 size=0>20..44>0 color=#fff4c8>#ffd27a turn=0..90 spin=-60..60 sprite=ui@spark additive
