# Cut paper, thrown from the moon.
fx MoonScraps 4 loop
  Scraps rate=20 life=3..4 speed=120..260 angle=-90 spread=40 area=640,20 size=16..34 color=#ffd873 turn=0..360 spin=-200..200 flutter=1 drag=0.4 sprite=ui@scrap1
  Embers rate=12 life=3..4 speed=120..260 angle=-90 spread=40 area=640,20 size=14..30 color=#f0603a turn=0..360 spin=-200..200 flutter=1 drag=0.4 sprite=ui@scrap2
