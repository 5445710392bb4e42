# What the gallery's motion page throws about.
fx GallerySparkle 2 loop
  Glow    rate=5 life=1 size=170>260 color=#ffb34700>#ffb34738>#ffb34700 sprite=ui@glow additive
  Stars   rate=30 life=0.7..1.5 speed=30..120 area=60,60 size=0>30..60>0 color=#fff4c8>#ffb347>#ff6000 turn=0..90 spin=-90..90 sprite=ui@spark additive

fx GalleryFire 2 loop
  Light   rate=6 life=0.8 area=20,10 size=240..280 color=#ff7a2000>#ff7a2030>#ff7a2000 sprite=ui@glow additive
  Flames  rate=60 life=0.6..1.1 speed=90..170 angle=90 spread=24 area=56,8 size=50..74>14 color=#6a4a18>#8a3c10>#4a1408>#100000 sprite=ui@glow additive
  Embers  rate=12 life=1..1.8 speed=110..190 angle=90 spread=46 area=40,6 size=10..18>4 color=#ffd27a>#ff7a20>#ff7a2000 sprite=ui@glow additive

fx GalleryBurst 1.5 loop
  Ring    burst=1 life=0.8 size=30>230 color=#9fd8ff>#9fd8ffc0>#9fd8ff00 sprite=ui@ring additive
  Flash   burst=1 life=0.35 size=260>120 color=#ffffff>#9fd8ff00 sprite=ui@glow additive
  Bits    burst=24 life=0.6..1.2 speed=60..230 gravity=260 size=34..60>10 color=#ffffff>#7ec8ff>#3a7aff00 spin=-180..180 sprite=ui@spark additive

fx GalleryHalo 3 loop
  Glow    rate=2 life=2 size=330>360 color=#ffd27a00>#ffd27a60>#ffd27a00 sprite=ui@glow additive
  Stars   rate=16 life=1.2..2.2 speed=8..34 area=300,250 size=0>16..34>0 color=#fff4c8>#ffd27a>#ff9a3c turn=0..90 spin=-40..40 sprite=ui@spark additive

fx GalleryTail 2 loop
  Dust    rate=140 life=0.3..0.7 speed=0..24 area=4,10 size=16..30>4 color=#ffe9b0a0>#ff8a5000 sprite=ui@glow additive trail
