# Paper dust from under a piece that was put down.
fx PaperDust 0.7
  Puff   burst=9 life=0.3..0.55 area=50,14 outward spread=24 speed=90..220 drag=4 size=16>34..60>50 color=#fff4e0a0>#fff4e000 sprite=ui@glow
  Scraps burst=10 life=0.35..0.7 area=60,12 outward spread=50 speed=140..330 drag=4 gravity=300 size=8..16>4 spin=-300..300 turn=0..360 flutter=0.5..2 color=#fff4e0 sprite=ui@scrap1
