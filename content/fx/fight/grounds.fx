# What moves at the table's edges, one for each place where fights are held (Fight_Main.ui, Grounds). It lies over the mats: little at a time, and never far in.
fx GroundTown 4 loop
  Lamps   rate=3.5 life=5..9 area=70,1140 speed=24..70 angle=90 spread=50 size=0>34..70>0 color=#ffb84a00>#ffc860>#ff7a3a00 sprite=ui@glow additive
  Ash     rate=1.5 life=6..9 area=70,1140 speed=20..50 angle=80 spread=40 size=0>14..22>0 spin=-60..60 turn=0..360 flutter=0.2..0.6 color=#ffe2b0 sprite=ui@scrap1
fx GroundHarbour 4 loop
  Glints  rate=8 life=1.2..2.6 area=70,1140 size=0>18..38>0 color=#bfefff00>#e8fbff>#bfefff00 sprite=ui@spark additive
  Gulls   rate=0.25 life=8..11 area=70,1140 speed=90..150 angle=90 spread=14 along turn=-90 size=0>44..64>44..64>0 color=#ffffff sprite=ui@dart
fx GroundAmber 4 loop
  Leaves  rate=3 life=7..11 area=70,1140 speed=50..110 angle=-90 spread=30 size=0>22..40>22..40>0 spin=-90..90 turn=0..360 flutter=0.15..0.5 color=#ffb24a>#f0763a sprite=ui@scrap2
fx GroundPost 4 loop
  Letters rate=1.5 life=7..11 area=70,1140 speed=60..140 angle=-90 spread=30 size=0>26..46>26..46>0 spin=-60..60 turn=0..360 flutter=0.15..0.45 color=#fff6e4 sprite=ui@scrap1
  Dust    rate=3 life=4..8 area=70,1140 speed=20..60 angle=-90 spread=60 size=0>8..18>0 color=#fff0d0 sprite=ui@glow additive
fx GroundAttic 4 loop
  Dust    rate=6 life=6..10 area=70,1140 speed=8..30 angle=70 spread=200 size=0>16..40>0 color=#cfd8ff00>#e6ecff>#cfd8ff00 sprite=ui@glow additive
  Moths   rate=0.4 life=6..9 area=70,1140 speed=40..90 angle=90 spread=300 size=0>16..24>16..24>0 spin=-120..120 flutter=2..3 color=#e6dcff sprite=ui@scrap3
fx GroundFerry 4 loop
  Glints  rate=7 life=1.5..3 area=70,1140 speed=20..50 angle=90 spread=40 size=0>14..32>0 color=#bfefff00>#e8fbff>#bfefff00 sprite=ui@spark additive
  Lamps   rate=1.5 life=6..9 area=70,1140 speed=20..50 angle=90 spread=40 size=0>24..46>0 color=#ffd27a00>#ffd27a>#ffd27a00 sprite=ui@glow additive
fx GroundRoots 4 loop
  Worms   rate=4.5 life=4..8 area=70,1140 speed=14..50 angle=90 spread=300 size=0>30..60>14..26>30..60>0 color=#b8f07a00>#c8ff8a>#b8f07a00 sprite=ui@glow additive
fx GroundCrease 4 loop
  Shreds  rate=3 life=7..11 area=70,1140 speed=20..60 angle=-90 spread=80 size=0>16..36>16..36>0 spin=-50..50 turn=0..360 flutter=0.1..0.4 color=#f4ecff sprite=ui@scrap3
