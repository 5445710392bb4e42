# Cut paper for those who have earned it.
fx RiseScraps 4 loop
  Scraps rate=26 life=3..4 speed=220..420 angle=-90 spread=60 area=640,20 size=18..40 color=#ffd873 turn=0..360 spin=-200..200 flutter=1 drag=0.4 sprite=ui@scrap1
  Embers rate=14 life=3..4 speed=220..420 angle=-90 spread=60 area=640,20 size=16..34 color=#f0603a turn=0..360 spin=-200..200 flutter=1 drag=0.4 sprite=ui@scrap2
  Leaves rate=14 life=3..4 speed=220..420 angle=-90 spread=60 area=640,20 size=16..34 color=#8fcf5a turn=0..360 spin=-200..200 flutter=1 drag=0.4 sprite=ui@scrap3
